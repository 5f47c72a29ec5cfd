/*
 * Turns a coupon into its texts and its action. What is set after the spread wins over the same
 * fields from `offered`.
 */
import { is, isSet } from '@/api/codes'
import { GoodsRange } from '@/api/records/coupon'
import { claim, claimed, numberLine, offered, type CouponForm } from '@/components/coupons/couponForms'

export const newBuyerCoupon: CouponForm = coupon => ({
  ...offered(coupon),
  badge: coupon.couponTag,
  title: '新用户注册后领取的优惠券，可在新人专区内使用',
  more: '详细信息',
  details: [
    `${is(coupon.goodsRange, GoodsRange.all) ? '全场通用' : '限品类'}：${coupon.couponTag}，可直接在支付时使用 `,
    numberLine(coupon),
  ],
  action: isSet(coupon.ifGet) ? claimed : claim,
})
