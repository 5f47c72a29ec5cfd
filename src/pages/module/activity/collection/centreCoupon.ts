import { isSet } from '@/api/codes'
import {
  claim,
  claimed,
  held,
  numberLine,
  ruleLine,
  shopLines,
  type CouponForm,
} from '@/components/coupons/couponForms'

/** A coupon of the coupon centre. Whether it can be claimed a second time is for the back end to say. */
export const centreCoupon: CouponForm = coupon => ({
  ...held(coupon),
  period: coupon.validityPeriodBegin && `${coupon.validityPeriodBegin}-${coupon.validityPeriodEnd ?? ''}`,
  details: [
    ruleLine(coupon),
    ...(coupon.sellerCouponDescription ? shopLines(coupon) : []),
    numberLine(coupon),
  ],
  action: isSet(coupon.getFlag) ? claimed : claim,
})
