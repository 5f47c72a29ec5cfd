import type { CouponCentre, CouponDto } from '@/api/records/coupon'

const kinds = [
  ['commonCouponList', '通用券'],
  ['rankCouponList', '品类券'],
  ['goodsCouponList', '商品券'],
  ['sellerCouponList', '店铺券'],
] as const

export interface CouponGroup {
  name: string
  list: CouponDto[]
}

/** The coupons by what they hold for. Kinds without any are left out. */
export const couponGroups = (centre: CouponCentre): CouponGroup[] =>
  kinds.map(([list, name]) => ({ name, list: centre[list] ?? [] })).filter(({ list }) => list.length)
