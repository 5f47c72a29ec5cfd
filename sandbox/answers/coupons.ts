/*
 * Lists and counts the coupons that a buyer holds, claims offered ones, and finds those that fit
 * given goods. Whether a held coupon is unused, used or expired is worked out with the world's
 * clock at each call. The paged lists are filtered first and then cut, so records are made only
 * for the rows of one page.
 */
import { CouponCreator, CouponUseStatus } from '../../src/api/records/coupon'
import { paged, refuse, type Answers } from '../answer'
import { now } from '../clock'
import type { Goods } from '../seed/catalogue'
import type { Coupon } from '../seed/coupons'
import { claimOffered } from '../trade/couponClaims'
import {
  couponRecord,
  covers,
  heldCoupons,
  heldRecord,
  isClaimed,
  isLocal,
  offeredCoupons,
  useStateOf,
} from '../trade/coupons'
import { findShelf } from '../trade/shelves'

/**
 * Goods are undefined when no shelf was found for the id, and that is refused instead of answered
 * with an empty list.
 */
const couponsOn = (goods?: Goods) =>
  goods ? offeredCoupons('everybody').filter(coupon => covers(coupon, goods)) : refuse('商品不存在')

export const answers = {
  'bill.getBuyerCouponRecord': ({ world, buyer, body, query }) => {
    const { couponUseStatus, couponCreatorType } = body
    // Without a creator type both kinds pass. With one, two booleans are compared, so any type
    // other than local selects the coupons that are not local.
    const found = heldCoupons(buyer).filter(
      held =>
        useStateOf(held, now(world)) === couponUseStatus &&
        (!couponCreatorType || isLocal(held.coupon) === (couponCreatorType === CouponCreator.local)),
    )
    const page = paged(found, query)
    return { ...page, rows: page.rows.map(held => heldRecord(buyer, held)) }
  },

  'bill.getBuyerCouponCount': ({ world, buyer }) => {
    const unused = heldCoupons(buyer).filter(held => useStateOf(held, now(world)) === CouponUseStatus.unused)
    const local = unused.filter(({ coupon }) => isLocal(coupon)).length
    // The platform's share is what remains: 5 unused with 2 local ones give 3.
    return { all: unused.length, platform: unused.length - local, local }
  },

  'index.getCoupon': ({ buyer, path: [id] }) => {
    // Throws for a coupon claimed before, so the message of success follows only a claim that went
    // through.
    claimOffered(buyer, id)
    return { msg: '领取成功' }
  },

  'index.couponCenter': ({ world, buyer }) => {
    const offered = offeredCoupons('everybody')
    // Only the truthiness of the result counts, so an id can serve as the test. A coupon with both
    // a category and a seller would appear in both lists.
    const listed = (isOfGroup: (coupon: Coupon) => unknown) =>
      offered.filter(isOfGroup).map(coupon => couponRecord(buyer, coupon))
    return {
      userCouponCount: heldCoupons(buyer).filter(
        held => useStateOf(held, now(world)) === CouponUseStatus.unused,
      ).length,
      commonCouponList: listed(coupon => !coupon.sellerId && !coupon.goodsIds && !coupon.categoryId),
      rankCouponList: listed(({ categoryId }) => categoryId),
      goodsCouponList: listed(({ goodsIds }) => goodsIds),
      sellerCouponList: listed(({ sellerId }) => sellerId),
    }
  },

  'bill.goodsDetailCoupon': ({ world, buyer, path: [goodsId] }) => ({
    show: couponsOn(findShelf(world, goodsId)?.goods).some(coupon => !isClaimed(buyer, coupon)),
  }),

  'bill.couponList': ({ world, buyer, path: [goodsId], query }) => {
    const page = paged(couponsOn(findShelf(world, goodsId)?.goods), query)
    return { ...page, rows: page.rows.map(coupon => couponRecord(buyer, coupon)) }
  },
} satisfies Answers
