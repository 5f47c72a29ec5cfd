/*
 * Gives tests a complete coupon, 5 off a purchase of 100, and two partial ones that can be spread
 * over it to change type and seller.
 */
import type { CouponDto } from '@/api/records/coupon'

export const coupon: CouponDto = {
  id: 1,
  couponNo: 'A1',
  couponName: '满100减5',
  couponType: 1,
  couponTag: '全场通用',
  faceValue: 5,
  couponRequirement: 100,
  validityPeriodBegin: '2024-03-01 00:00:00',
  validityPeriodEnd: '2024-03-31 23:59:59',
  activityRule: '限用一张',
  getFlag: 0,
}

export const ofShop = { couponType: 5, sellerCouponDescription: '鼎盛' }
export const ofNobody = { couponType: 5, sellerCouponDescription: undefined }
