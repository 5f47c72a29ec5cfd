import { is } from '../../src/api/codes'
import { PaymentBizType, type MergedPaymentRequest, type PaymentRequest } from '../../src/api/records/payment'
import { refuse } from '../answer'
import type { Buyer } from '../buyer'
import { now } from '../clock'
import { kelboBoughtFor } from '../seed/kelboRules'
import type { World } from '../world'
import { isAmount, toCents, toYuan } from './cents'
import { marketRules } from './market'
import type { ShopOrder } from './order'
import { ordersNamed } from './orderBook'
import { may, payableUntil } from './orderLife'
import { amountOf, startPayment, wasStarted, type Payment } from './payments'

/** One order is named by itself, several by a list. */
export type AnyRequest = PaymentRequest | MergedPaymentRequest

const isDue = (order: ShopOrder) => may(order, 'pay')

/** Orders by their names, each once, without those that are paid. When all are, the buyer is told so. */
function unpaid(buyer: Buyer, names: string[]): ShopOrder[] {
  const orders = [...new Set(names.flatMap(name => ordersNamed(buyer, name)))]
  const left = orders.filter(({ times }) => !times.paid)
  if (orders.length && !left.length) refuse('订单已支付，无需重复支付')
  return left
}

/** Whether orders come to what the market asks for. */
export const reachMinimum = (world: World, orders: ShopOrder[]) =>
  orders.reduce((sum, { sums }) => sum + sums.subtotal, 0) >= toCents(marketRules(world).minimumAmount)

/** Whether orders come to more than one payment can carry. A single one is paid all the same. */
export const exceedLimit = (world: World, orders: ShopOrder[]) =>
  orders.length > 1 && amountOf(orders) > toCents(marketRules(world).paymentLimit)

/** What is left to pay of some orders, and for how long. When the time is over, what they came to. */
export function remaining(buyer: Buyer, names: string[]) {
  const orders = unpaid(buyer, names)
  const due = orders.filter(isDue)
  return {
    payAmount: toYuan(amountOf(due.length ? due : orders)),
    remainingTime: due.length ? Math.max(0, Math.min(...due.map(payableUntil)) - now(buyer.world)) : 0,
  }
}

function payable(buyer: Buyer, names: string[]): ShopOrder[] {
  const due = unpaid(buyer, names).filter(isDue)
  if (!due.length) refuse('订单已取消，请重新下单')
  if (exceedLimit(buyer.world, due)) refuse('超过银联支付限制，请到待付款中勾选部分订单，分开支付')
  return due
}

/** Begins the payment of what a buyer asks to pay, and tells whether he has begun to pay for it before. */
export function payFor(buyer: Buyer, mode: Payment['mode'], request: AnyRequest) {
  const names = 'orderNumList' in request ? request.orderNumList : [request.orderNum]
  const isForOrders = is(request.type, PaymentBizType.orders)
  const orders = isForOrders ? payable(buyer, names) : []
  const amount = isForOrders ? amountOf(orders) : toCents(request.amount)
  const isEnough = isForOrders ? amount > 0 : isAmount(request.amount) && kelboBoughtFor(amount) > 0
  if (!isEnough) refuse('支付金额不正确')
  const isRepeated = wasStarted(buyer.world, orders)
  const payment = startPayment(buyer, { mode, orders, amount })
  return { payment, isRepeated, name: names[0] || payment.serial }
}
