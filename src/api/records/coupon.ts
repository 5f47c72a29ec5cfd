import type { Code } from '../entry'
import type { Price } from './goods'

/** A coupon: one to claim, one that a buyer holds, or one that an order can use. */
export interface CouponDto {
  id: number
  /** The buyer's holding, by which an order names it. */
  couponRecordId?: number | ''
  /** The coupon of a holding. */
  couponId?: number
  couponNo: string
  couponName: string
  /** 5: coupon of a shop. */
  couponType: number
  /** A short text for the badge. */
  couponTag: string
  /** 1: all goods of the market; else some. */
  goodsRange?: Code
  /** What it takes off, in yuan. */
  faceValue: Price
  /** The smallest amount that it can be used from. */
  couponRequirement: Price
  validityPeriodBegin: string
  validityPeriodEnd: string
  activityRule: string
  /** 1: the buyer has claimed it. */
  getFlag: 0 | 1
  /** The same in the list of coupons for new buyers. */
  ifGet?: 0 | 1
  sellerId?: number
  /** Names the shop of a shop's coupon. */
  sellerCouponDescription?: string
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

/** The coupon centre. Its lists stand at the top level of the reply. */
export interface CouponCentre {
  /** Coupons that the buyer can use. */
  userCouponCount: number
  commonCouponList: CouponDto[] | null
  rankCouponList: CouponDto[] | null
  goodsCouponList: CouponDto[] | null
  sellerCouponList: CouponDto[] | null
}

/** Which of the buyer's coupons are asked for. */
export interface CouponQuery {
  /** 0: not used; 1: used; 2: expired. */
  couponUseStatus: number
  /** 1: of the main warehouse; 2: of local warehouses; nothing: all. */
  couponCreatorType?: number | null
}
