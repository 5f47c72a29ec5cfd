import type { CodeOf } from '../codes'
import type { Id } from '../entry'
import type { Price } from './goods'

export enum CouponType {
  market = 1,
  shop = 5,
}

/** What a coupon can be used for. */
export enum GoodsRange {
  all = 1,
  some = 2,
}

export enum CouponUseStatus {
  unused = 0,
  used = 1,
  expired = 2,
}

/** Whose coupons are asked for. */
export enum CouponCreator {
  platform = 1,
  local = 2,
}

/** A coupon: one to claim, one that a buyer holds, or one that an order can use. */
export interface CouponDto {
  id: Id
  /** The buyer's holding, by which an order names it. */
  couponRecordId?: Id
  /** The coupon of a holding. */
  couponId?: Id
  couponNo: string | null
  couponName: string
  couponType: CodeOf<CouponType>
  /** A short text for the badge. */
  couponTag: string
  goodsRange?: CodeOf<GoodsRange>
  /** What it takes off, in yuan. */
  faceValue: Price
  /** The smallest amount that it can be used from. */
  couponRequirement: Price
  validityPeriodBegin: string | null
  validityPeriodEnd: string | null
  activityRule: string | null
  /** The buyer has claimed it. */
  getFlag: CodeOf<0 | 1>
  /** The same in the list of coupons for new buyers. */
  ifGet?: CodeOf<0 | 1>
  sellerId?: Id
  /** Names the shop of a shop's coupon. */
  sellerCouponDescription?: string | null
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
  couponUseStatus: CouponUseStatus
  /** Without one all are asked for. */
  couponCreatorType?: CouponCreator | null
}
