import { is } from '@/api/codes'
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
  action: [claim, { ...claimed, idle: true }][coupon.getFlag],
  faded: !is(coupon.getFlag, 0),
})
