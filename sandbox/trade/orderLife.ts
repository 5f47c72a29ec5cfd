import { BuyerOrderStatus } from '../../src/api/records/order'
import { day, hour, later, minute, now } from '../clock'
import { draws } from './lottery'
import { parcelsOf, type Parcel, type ShopOrder } from './order'
import { putBack } from './purchaseList'
import { countSold } from './quotas'
import { returnStock } from './shelves'
import { countGift } from './shopOffers'
import { stepsOf } from './steps'

const { unpaid, paid, shipped, cancelled, completed } = BuyerOrderStatus

const { may, take } = stepsOf({
  pay: { from: [unpaid], to: paid, refusal: '订单状态已变化，无法支付' },
  ship: { from: [paid], to: shipped, refusal: '订单不是待发货状态' },
  receive: { from: [shipped], to: completed, refusal: '订单不是待收货状态' },
  cancel: { from: [unpaid], to: cancelled, refusal: '订单状态已变化，无法取消' },
  refund: { from: [paid, shipped], to: cancelled, refusal: '订单状态不支持退款' },
})
export { may }

/** Those of several orders that their sum is about: what is due, or else what has been paid for. */
export function countedOf(orders: ShopOrder[]): ShopOrder[] {
  const due = orders.filter(order => may(order, 'pay'))
  const bought = orders.filter(({ times }) => times.paid)
  return [due, bought, orders].find(({ length }) => length) ?? []
}

const worldOf = ({ big }: ShopOrder) => big.buyer.world

/** Until when an order can be paid. */
export const payableUntil = ({ times }: ShopOrder) => times.created + 12 * hour

export function payOrder(order: ShopOrder, payMode: string) {
  take(order, 'pay')
  order.times.paid = now(worldOf(order))
  order.payMode = payMode
  draws(order.big.buyer).left++
  order.hasDraw = true
  expectShipment(order, 10 * minute)
}

/** A shop sends an order in one parcel, or in as many as it is told. */
export function shipOrder(order: ShopOrder, parcels = 1) {
  take(order, 'ship')
  order.times.shipped = now(worldOf(order))
  order.parcels = parcelsOf(order, parcels)
  expectReceipt(order)
}

export function receiveOrder(order: ShopOrder) {
  take(order, 'receive')
  order.times.received = now(worldOf(order))
  for (const parcel of order.parcels) parcel.isSigned = true
}

/** Signs for one parcel. With the last one the order has arrived. */
export function signParcel(order: ShopOrder, parcel: Parcel) {
  parcel.isSigned = true
  if (order.parcels.every(({ isSigned }) => isSigned)) receiveOrder(order)
}

/** An unpaid order ends, and its goods go back to where they came from: the shelf and the purchase list. */
export function cancelOrder(order: ShopOrder, reason = '') {
  take(order, 'cancel')
  end(order, reason)
  putBack(order.big.buyer, boughtUnits(order))
}

/** A paid order ends, because its money goes back. */
export function refundOrder(order: ShopOrder, reason: string) {
  take(order, 'refund')
  end(order, reason)
  takeDrawBack(order)
}

/** The draw that an order has brought goes with its money, unless the buyer has used it. */
export function takeDrawBack(order: ShopOrder) {
  const unused = draws(order.big.buyer)
  if (order.hasDraw && unused.left) unused.left--
  order.hasDraw = false
}

/** Holds an order back while its money may go back, or lets it go on. */
export function hold(order: ShopOrder, isHeld: boolean) {
  order.isHeld = isHeld
  if (!isHeld) expectShipment(order, 10 * minute)
}

/** What of an order the buyer has chosen. */
export const boughtUnits = ({ lines }: ShopOrder) =>
  lines
    .filter(({ gift }) => !gift)
    .map(({ sku, count, shoppingCartId }) => ({ goodsSkuId: sku.goodsSkuId, count, shoppingCartId }))

function end(order: ShopOrder, reason: string) {
  const { buyer } = order.big
  order.times.cancelled = now(buyer.world)
  order.cancelReason = reason
  returnStock(buyer.world, boughtUnits(order))
  for (const { quota, gift } of order.lines) {
    if (quota) countSold(buyer, { name: quota.name, units: -quota.units })
    if (gift) countGift(buyer.world, gift, 1)
  }
  for (const coupon of order.coupons) coupon.uses--
}

// Orders go on by themselves, unless something has happened to them meanwhile.

export function expectPayment(order: ShopOrder) {
  const world = worldOf(order)
  later(
    world,
    payableUntil(order) - now(world),
    () => may(order, 'cancel') && cancelOrder(order, '超时未付款，系统自动取消'),
  )
}

export function expectShipment(order: ShopOrder, within: number) {
  later(worldOf(order), within, () => !order.isHeld && may(order, 'ship') && shipOrder(order))
}

export function expectReceipt(order: ShopOrder) {
  later(worldOf(order), 10 * day, () => may(order, 'receive') && receiveOrder(order))
}
