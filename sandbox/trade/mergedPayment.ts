import type { CouponDto } from '../../src/api/records/coupon'
import { SellerType } from '../../src/api/records/seller'
import { refuse } from '../answer'
import type { Buyer } from '../buyer'
import { now } from '../clock'
import { kelboToCents } from '../seed/kelboRules'
import { reachMinimum } from './dues'
import { mostKelboFor } from './kelbo'
import { takeOff, type ShopOrder } from './order'
import { may, payOrder } from './orderLife'
import { couponsFor, worth, type CouponChoice } from './quote'

/** What can still be taken off unpaid orders that are paid together. */
interface MergeOffer {
  coupons: CouponChoice
  /**
   * Each order takes one coupon of the market, and Kelbo once. Local warehouses alone take no Kelbo, and the orders of
   * family accounts nothing that is the buyer's.
   */
  couponOrders: ShopOrder[]
  kelboOrders: ShopOrder[]
  mostKelbo: number
}

const leftOf = (orders: ShopOrder[]) => orders.reduce((sum, { sums }) => sum + sums.payable - sums.freight, 0)

export function mergeOffer(
  buyer: Buyer,
  orders: ShopOrder[],
  coupon: CouponDto['couponRecordId'] = '',
): MergeOffer {
  const own = orders.filter(({ big }) => big.buyer === buyer)
  const couponOrders = own.filter(({ sums }) => !sums.platformCoupon)
  const coupons = couponsFor(
    buyer,
    couponOrders.flatMap(({ lines }) => lines),
    undefined,
    coupon,
  )
  const withoutKelbo = own.filter(({ sums }) => !sums.kelbo)
  const kelboOrders = withoutKelbo.some(({ shop }) => shop.sellerType !== SellerType.local)
    ? withoutKelbo
    : []
  const left = Math.max(0, leftOf(kelboOrders) - worth(coupons.chosen))
  return { coupons, couponOrders, kelboOrders, mostKelbo: mostKelboFor(buyer, left) }
}

/** Pays orders together, and tells what is still due in cents. Refuses another sum than the market's own. */
export function payTogether(
  buyer: Buyer,
  orders: ShopOrder[],
  { due, coupon, kelbo = 0 }: { due: number; coupon?: CouponDto['couponRecordId']; kelbo?: number },
): number {
  if (!orders.length || !orders.every(order => may(order, 'pay'))) refuse('订单状态已变化，请刷新后重试')
  if (!reachMinimum(buyer.world, orders)) refuse('订单未满最低下单金额')
  const offer = mergeOffer(buyer, orders, coupon)
  const { chosen } = offer.coupons
  if (kelbo > offer.mostKelbo || kelbo < 0 || !Number.isInteger(kelbo)) refuse('Kelbo数量超过订单可用数量')
  const discount = Math.min(worth(chosen), leftOf(offer.couponOrders))
  const payable = orders.reduce((sum, { sums }) => sum + sums.payable, -discount - kelboToCents(kelbo))
  if (payable !== due) refuse('订单金额已变化，请重新提交')

  if (chosen) {
    takeOff(offer.couponOrders, discount, 0)
    for (const { coupons } of offer.couponOrders) coupons.push(chosen)
    chosen.uses = offer.couponOrders.length
  }
  if (kelbo) {
    takeOff(offer.kelboOrders, 0, kelbo)
    for (const { times } of offer.kelboOrders) times.deducted = now(buyer.world)
  }
  if (!payable) for (const order of orders) payOrder(order, 'kelbo')
  return payable
}
