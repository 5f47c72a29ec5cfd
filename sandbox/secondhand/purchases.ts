import type { SecondhandOrderForm } from '../../src/api/records/secondhandOrder'
import { refuse } from '../answer'
import type { Buyer } from '../buyer'
import { toCents } from '../trade/cents'
import { startPayment } from '../trade/payments'
import { findMarketAddress } from './addresses'
import { isOnSale } from './listing'
import { findVisible } from './listings'
import { newOrder, type UsedOrder } from './order'
import { may, payOrder } from './orderLife'
import { addUsedOrder } from './orders'
import { checkMember } from './people'

/** Sold out, it can still be looked at: another buyer's order may end unpaid. */
export function buyable(buyer: Buyer, goodsId: unknown) {
  const listing = findVisible(buyer, goodsId) ?? refuse('宝贝不存在或已被删除')
  if (listing.sellerId === buyer.id) refuse('不能购买自己发布的宝贝')
  return listing
}

/** Orders a used goods on the terms that the buyer has been shown. */
export function placeUsedOrder(buyer: Buyer, form: SecondhandOrderForm): UsedOrder {
  const count = Number(form.goodsCount)
  const { world, id: buyerId } = buyer
  checkMember(buyer)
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
  // No cashier takes nothing.
  if (!order.payable) payOrder(world, order)
  return order
}

/** Begins the payment of a used order, which lasts as long as the order waits for it. */
export function startUsedPayment(buyer: Buyer, order: UsedOrder) {
  if (order.times.paid) refuse('订单已支付，无需重复支付')
  const due = () => (may(order, 'pay') ? order.payable : undefined)
  const amount = due() ?? refuse('订单已关闭，无法支付')
  const other = { due, pay: () => payOrder(buyer.world, order) }
  return startPayment(buyer, { mode: 'wechat', amount, orders: [], other })
}
