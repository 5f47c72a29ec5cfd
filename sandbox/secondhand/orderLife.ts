import type { SecondhandLogistics } from '../../src/api/records/secondhandOrder'
import { buyers } from '../account/accounts'
import { refuse } from '../answer'
import { hour, later, minute, now } from '../clock'
import { toCents } from '../trade/cents'
import { stepsOf } from '../trade/steps'
import type { World } from '../world'
import { findListing } from './listings'
import { parcelOf, type UsedOrder } from './order'

const { may, take } = stepsOf({
  pay: { from: ['wait_pay'], to: 'wait_delivery', refusal: '订单状态已变化，无法支付' },
  ship: { from: ['wait_delivery'], to: 'wait_sign', refusal: '订单不是待发货状态' },
  receive: { from: ['wait_sign'], to: 'finished', refusal: '订单不是待收货状态' },
  close: { from: ['wait_pay'], to: 'canceled', refusal: '订单状态已变化，无法关闭' },
  payBack: { from: ['wait_delivery'], to: 'canceled', refusal: '订单不是待发货状态' },
})
export { may }

/** How long an order can be paid. */
export const payTime = 12 * hour
export const payableUntil = ({ times }: UsedOrder) => times.created + payTime

/** An order ends by itself when nobody has paid for it in time. */
export const expectPayment = (world: World, order: UsedOrder) =>
  later(world, payableUntil(order) - now(world), () => may(order, 'close') && closeOrder(world, order))

/** Until somebody pays for it, or it ends, what he has ordered is neither sold nor to be had. */
export function reserve(world: World, order: UsedOrder) {
  addUnpaid(world, order, order.count)
  expectPayment(world, order)
}

function addUnpaid(world: World, { goods }: UsedOrder, count: number) {
  const listing = findListing(world, goods.goodsId)
  if (listing) listing.unpaid += count
  return listing
}

/** A seller asks another price for all of an order, before it is paid for. */
export function changeAmount(order: UsedOrder, yuan: string) {
  if (!may(order, 'pay')) refuse('订单不是待支付状态，不能改价')
  if (!/^\d+(\.\d{1,2})?$/.test(yuan) || !Number(yuan)) refuse('价格不正确')
  order.payable = toCents(yuan)
}

export function payOrder(world: World, order: UsedOrder) {
  take(order, 'pay')
  addUnpaid(world, order, -order.count)
  order.times.paid = now(world)
  // Nobody else sends it then.
  if (!buyers(world).has(order.sellerId))
    later(world, 10 * minute, () => may(order, 'ship') && shipOrder(world, order))
}

export function shipOrder(world: World, order: UsedOrder, logistics: SecondhandLogistics = parcelOf(order)) {
  take(order, 'ship')
  order.times.shipped = now(world)
  order.logistics = logistics
}

export function receiveOrder(world: World, order: UsedOrder) {
  take(order, 'receive')
  order.times.received = now(world)
}

/** The goods can be had again, unless their seller has deleted them. */
export function closeOrder(world: World, order: UsedOrder) {
  take(order, 'close')
  order.times.closed = now(world)
  const listing = addUnpaid(world, order, -order.count)
  if (listing) listing.stock += order.count
}

/** Ends an order whose buyer or seller has left. What is on its way to a buyer still arrives. */
export function abandonOrder(world: World, order: UsedOrder) {
  if (may(order, 'close')) closeOrder(world, order)
  if (!may(order, 'payBack')) return
  take(order, 'payBack')
  order.times.closed = now(world)
  const listing = findListing(world, order.goods.goodsId)
  if (listing) listing.stock += order.count
}
