import type { SecondhandOrderForm } from '../../src/api/records/secondhandOrder'
import { refuse, type Answers } from '../answer'
import type { Buyer } from '../buyer'
import { defaultMarketAddress, findMarketAddress } from '../secondhand/addresses'
import { coverOf, isOnSale } from '../secondhand/listing'
import { findVisible } from '../secondhand/listings'
import { freightOf, newOrder, type UsedOrder } from '../secondhand/order'
import { may, payOrder } from '../secondhand/orderLife'
import { timeToPay } from '../secondhand/orderRecords'
import { addUsedOrder, findUsedOrder } from '../secondhand/orders'
import { toCents, toYuan } from '../trade/cents'
import { cashierTerms, startPayment } from '../trade/payments'

/** How a used goods is ordered and paid for. */
export const answers = {
  'usedConfirm.getCreateOrderGetGoodsInfoDetail': ({ buyer, path: [id] }) => {
    const listing = buyable(buyer, id)
    const { goodsId, title: goodsTitle, goodsSpu, stock, saleUnit, salePrice } = listing
    return {
      data: {
        goodsId,
        goodsImageUrl: coverOf(listing),
        goodsTitle,
        goodsSpu,
        stock,
        saleUnit,
        salePrice,
        freightPaymentPrice: toYuan(freightOf(listing)),
      },
    }
  },
  'usedConfirm.getReceiveAddressInfo': ({ buyer }) => ({ data: defaultMarketAddress(buyer) ?? null }),

  'usedConfirm.createOrder': ({ buyer, body }) => {
    const { id: orderId, no: orderNo } = placed(buyer, body)
    return { data: { orderId, orderNo } }
  },

  'usedConfirm.getPayRemainingInfo': ({ world, buyer, path: [id] }) => {
    const order = findUsedOrder(buyer, 'bought', id)
    return { data: { payAmount: toYuan(order.payable), remainingTime: timeToPay(world, order) } }
  },
  'usedConfirm.secBuyerWechatPay': ({ world, buyer, body }) => {
    const order = findUsedOrder(buyer, 'bought', body.orderId)
    if (order.times.paid) refuse('订单已支付，无需重复支付')
    const due = () => (may(order, 'pay') ? order.payable : undefined)
    const amount = due() ?? refuse('订单已关闭，无法支付')
    const other = { due, pay: () => payOrder(world, order) }
    const payment = startPayment(buyer, { mode: 'wechat', amount, orders: [], other })
    return {
      data: {
        payRequestMap: {
          appid: 'wx_sandbox',
          partnerid: 'sandbox',
          prepayid: payment.serial,
          noncestr: payment.serial,
          timestamp: String(Math.floor(Date.now() / 1000)),
          sign: '',
          // In place of a real service's terms stand those of the played cashier.
          packageValue: String(new URLSearchParams(cashierTerms(payment))),
        },
      },
    }
  },
} satisfies Answers

/** Sold out, it can still be looked at: another buyer's order may end unpaid. */
function buyable(buyer: Buyer, goodsId: unknown) {
  const listing = findVisible(buyer, goodsId) ?? refuse('宝贝不存在或已被删除')
  if (listing.sellerId === buyer.id) refuse('不能购买自己发布的宝贝')
  return listing
}

function placed(buyer: Buyer, form: SecondhandOrderForm): UsedOrder {
  const count = Number(form.goodsCount)
  const { world, id: buyerId, roles } = buyer
  if (!roles.includes('secondhand')) refuse('二手市场权限已停用')
  const listing = buyable(buyer, form.goodsId)
  if (!(Number.isInteger(count) && count > 0)) refuse('购买数量不正确')
  if (!isOnSale(listing)) refuse('宝贝已下架或已卖出')
  if (count > listing.stock) refuse('库存不足')
  const address = findMarketAddress(buyer, form.receivingAddressId) ?? refuse('收货地址不存在，请重新选择')
  const order = newOrder(world, listing, { buyerId, count, address: { ...address } })
  const agreed = [form.goodsPrice, form.freightPaymentPrice, form.orderRealAmount].map(toCents)
  if (String(agreed) !== String([order.price, order.freight, order.payable]))
    refuse('宝贝价格已变化，请重新确认')
  listing.stock -= count
  addUsedOrder(world, order)
  return order
}
