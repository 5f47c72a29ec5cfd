import {
  claim,
  claimed,
  held,
  numberLine,
  period,
  ruleLine,
  type CouponForm,
} from '@/components/coupons/couponForms'

/** A coupon for a goods, as the goods' page offers it. */
export const goodsCoupon: CouponForm = coupon => ({
  ...held(coupon),
  title: coupon.couponName,
  period: period(coupon, '-'),
  details: [ruleLine(coupon), numberLine(coupon)],
  action: [claim, { ...claimed, idle: true }][Number(coupon.getFlag)],
  faded: Number(coupon.getFlag) !== 0,
})
