import { held, numberLine, requirement, ruleLine, type CouponForm } from '@/components/coupons/couponForms'

/** A coupon that an order can use. */
export const checkoutCoupon: CouponForm = coupon => ({
  ...held(coupon),
  sign: '¥',
  requirement: requirement('满 ¥ ', coupon),
  more: '详细信息',
  details: [ruleLine(coupon), numberLine(coupon)],
})
