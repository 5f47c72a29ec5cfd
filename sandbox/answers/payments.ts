import type { MergedPaymentRequest, PaymentRequest } from '../../src/api/records/payment'
import { refuse, type Answers } from '../answer'
import type { Buyer } from '../buyer'
import { now } from '../clock'
import { toCents, toYuan } from '../trade/cents'
import { kelboPerYuan } from '../trade/kelboRules'
import type { ShopOrder } from '../trade/order'
import { ordersNamed } from '../trade/orderBook'
import { may, payTime } from '../trade/orderLife'
import { payments, startPayment, wasStarted, type Payment } from '../trade/payments'

/** One order is named by itself, several by a list. */
type AnyRequest = PaymentRequest | MergedPaymentRequest

const payable = (buyer: Buyer, names: string[]) =>
  names.flatMap(name => ordersNamed(buyer, name)).filter(order => may(order, 'pay'))

const amountOf = (orders: ShopOrder[]) => orders.reduce((sum, { sums }) => sum + sums.payable, 0)

/** What is left to pay of some orders, and for how long. */
function remaining(buyer: Buyer, names: string[]) {
  const orders = payable(buyer, names)
  const ends = orders.map(({ times }) => times.created + payTime)
  return {
    payAmount: toYuan(amountOf(orders)),
    remainingTime: orders.length ? Math.max(0, Math.min(...ends) - now(buyer.world)) : 0,
  }
}

function start(buyer: Buyer, mode: Payment['mode'], request: AnyRequest) {
  const names = 'orderNumList' in request ? request.orderNumList : [request.orderNum]
  const isForOrders = request.type === '1'
  const orders = isForOrders ? payable(buyer, names) : []
  if (isForOrders && !orders.length) refuse('订单状态已变化，请刷新后重试')
  const amount = isForOrders ? amountOf(orders) : toCents(request.amount)
  if (!(amount > 0)) refuse('支付金额不正确')
  const unpaidExist = wasStarted(buyer.world, orders)
  const { serial } = startPayment(buyer, { mode, orders, amount })
  // The cashier shows the amount, and tells the outcome at this address.
  const terms = {
    paySerialNum: serial,
    payAmount: toYuan(amount).toFixed(2),
    notifyUrl: '/sandbox/settlePayment',
  }
  return { terms, started: { paySerialNum: serial, unpaidExist }, orderNum: names[0] || serial }
}

function wechat(buyer: Buyer, request: AnyRequest) {
  const { terms, started, orderNum } = start(buyer, 'wechat', request)
  const miniProgramPath = `pages/cashier/index?${new URLSearchParams(terms)}`
  return { data: { ...started, orderNum, miniProgramId: 'gh_cashier', miniProgramPath, miniProgramType: 0 } }
}

function alipay(buyer: Buyer, request: AnyRequest) {
  const { terms, started } = start(buyer, 'alipay', request)
  return { data: { ...started, payRequestMap: terms } }
}

export const paymentAnswers = {
  'payment.timer': ({ buyer, path: [orderNo] }) => ({ data: remaining(buyer, [orderNo]) }),
  'payment.timerMerge': ({ buyer, body }) => ({ data: remaining(buyer, body.orderNumList) }),

  'payment.createWxOrder': ({ buyer, body }) => wechat(buyer, body),
  'payment.createWxOrderMerge': ({ buyer, body }) => wechat(buyer, body),
  'payment.alipay': ({ buyer, body }) => alipay(buyer, body),
  'payment.alipayMerge': ({ buyer, body }) => alipay(buyer, body),

  'payment.query': ({ world, buyer, body }) => {
    const payment = payments(world).get(body.paySerialNum)
    if (payment?.buyer !== buyer) refuse('支付单不存在')
    return { data: { payStatus: payment.outcome } }
  },

  'beans.rate': () => ({ data: kelboPerYuan }),
} satisfies Answers
