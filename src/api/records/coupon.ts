import type { Price } from './goods'

export interface CouponDto {
  id: number
  couponNo: string
  couponName: string
  /** 5: coupon of a shop. */
  couponType: number
  /** A short text for the badge. */
  couponTag: string
  /** What it takes off, in yuan. */
  faceValue: Price
  /** The smallest amount that it can be used from. */
  couponRequirement: Price
  validityPeriodBegin: string
  validityPeriodEnd: string
  activityRule: string
  /** 1: the buyer has claimed it. */
  getFlag: 0 | 1
  sellerId?: number
}

/** What waits for a new buyer. */
export interface RegisterGiftInfo {
  /** Kelbo for the registration. */
  kelboNum: number
  /** The coupons of the new-user red packet. */
  mktCouponDtoList: CouponDto[] | null
  /** Coupons that the buyer may claim. */
  canGetCouponDtoList: CouponDto[] | null
}
