import dayjs from 'dayjs'
import { CouponType, CouponUseStatus, GoodsRange, type CouponDto } from '../../src/api/records/coupon'
import { SellerType } from '../../src/api/records/seller'
import { refuse } from '../answer'
import { buyerState, type Buyer } from '../buyer'
import { day, now, writtenTime } from '../clock'
import type { Goods } from '../seed/catalogue'
import { allCoupons, claimedCoupons, type Coupon } from '../seed/coupons'
import { findShop } from '../seed/shops'

/** A coupon that a buyer has claimed. */
export interface HeldCoupon {
  recordId: number
  coupon: Coupon
  begin: number
  end: number
  /** How many shops' orders it takes something off. It can be used again once all of them are cancelled. */
  uses: number
}

export const heldCoupons = buyerState('coupons', ({ id, world }) =>
  (claimedCoupons[id] ?? []).map(([couponId, claimed, used]): HeldCoupon => ({
    ...validity(findCoupon(couponId)!, now(world) - claimed * day),
    recordId: world.nextId(),
    coupon: findCoupon(couponId)!,
    uses: used === undefined ? 0 : 1,
  })),
)

const byId = new Map(allCoupons.map(coupon => [coupon.id, coupon]))
export const findCoupon = (id: unknown) => byId.get(Number(id))

function validity({ beginsAfter = 0, days }: Coupon, claimed: number) {
  const begin = dayjs(claimed).startOf('day').add(beginsAfter, 'day')
  return { begin: begin.valueOf(), end: begin.add(days, 'day').subtract(1, 'second').valueOf() }
}

const isExpired = ({ end }: HeldCoupon, time: number) => end < time

export function useStateOf(held: HeldCoupon, time: number): CouponUseStatus {
  if (held.uses) return CouponUseStatus.used
  return isExpired(held, time) ? CouponUseStatus.expired : CouponUseStatus.unused
}

export const isUsable = (held: HeldCoupon, time: number) =>
  useStateOf(held, time) === CouponUseStatus.unused && held.begin <= time

/** Coupons of local warehouses are listed apart from all others. */
export const isLocal = ({ sellerId }: Coupon) => findShop(sellerId)?.sellerType === SellerType.local

export const covers = ({ goodsIds, categoryId, sellerId }: Coupon, goods: Goods) =>
  (!goodsIds || goodsIds.includes(goods.goodsId)) &&
  (!categoryId || goods.categoryIds.includes(categoryId)) &&
  (!sellerId || goods.shop.id === sellerId)

/** What marks a goods that shops or the market give coupons for: "满300减10". Coupons for all goods mark none. */
export const couponTags = (goods: Goods) =>
  offeredCoupons('everybody')
    .filter(coupon => (coupon.sellerId || coupon.goodsIds) && covers(coupon, goods))
    .slice(0, 2)
    .map(({ requirement, faceValue }) => `满${requirement}减${faceValue}`)

/** The coupons that a buyer is offered, claimed ones included. */
export const offeredCoupons = (givenTo: Coupon['givenTo']) =>
  allCoupons.filter(coupon => coupon.givenTo === givenTo)

const claimed = (buyer: Buyer, coupon: Coupon) =>
  heldCoupons(buyer).find(held => held.coupon === coupon && !isExpired(held, now(buyer.world)))

export const isClaimed = (buyer: Buyer, coupon: Coupon) => claimed(buyer, coupon) !== undefined

export function claimCoupon(buyer: Buyer, id: unknown) {
  const coupon = findCoupon(id)
  if (coupon && isClaimed(buyer, coupon)) refuse('您已领取过该优惠券')
  giveCoupon(buyer, id)
}

/** Also gives another one of those that he has. */
export function giveCoupon(buyer: Buyer, id: unknown) {
  const coupon = findCoupon(id) ?? refuse('优惠券不存在')
  const { world } = buyer
  heldCoupons(buyer).unshift({
    ...validity(coupon, now(world)),
    recordId: world.nextId(),
    coupon,
    uses: 0,
  })
}

/** A coupon as a buyer sees it who may claim it. */
export function couponRecord(buyer: Buyer, coupon: Coupon): CouponDto {
  const { id, tag, faceValue, requirement, sellerId, goodsIds, categoryId } = coupon
  const own = claimed(buyer, coupon)
  const { begin, end } = own ?? validity(coupon, now(buyer.world))
  const getFlag = own ? 1 : 0
  const shop = findShop(sellerId)
  const terms = `满${requirement}减${faceValue}`
  return {
    id,
    couponNo: `YHQ${id}`,
    couponName: tag + terms,
    couponType: sellerId ? CouponType.shop : CouponType.market,
    couponTag: tag,
    goodsRange: sellerId || goodsIds || categoryId ? GoodsRange.some : GoodsRange.all,
    faceValue,
    couponRequirement: requirement,
    validityPeriodBegin: writtenTime(begin),
    validityPeriodEnd: writtenTime(end),
    activityRule: `${shop?.name ?? tag}${terms}，每单一张`,
    getFlag,
    ifGet: getFlag,
    sellerId,
    sellerCouponDescription: shop?.name,
  }
}

/** A coupon as its holder sees it. */
export const heldRecord = (buyer: Buyer, { recordId, coupon, begin, end }: HeldCoupon): CouponDto => ({
  ...couponRecord(buyer, coupon),
  couponRecordId: recordId,
  couponId: coupon.id,
  validityPeriodBegin: writtenTime(begin),
  validityPeriodEnd: writtenTime(end),
})
