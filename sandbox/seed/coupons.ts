import dayjs from 'dayjs'
import type { CouponDto } from '../../src/api/records/coupon'
import { now } from '../clock'
import type { World } from '../world'

/** A coupon of the market that a buyer has claimed. */
export const coupon = (
  world: World,
  id: number,
  couponTag: string,
  faceValue: number,
  couponRequirement: number,
): CouponDto => ({
  id,
  couponNo: `YHQ2406${id}`,
  couponName: `${couponTag}满${couponRequirement}减${faceValue}`,
  couponType: 1,
  couponTag,
  faceValue,
  couponRequirement,
  validityPeriodBegin: dayjs(now(world)).subtract(3, 'day').format('YYYY-MM-DD 00:00:00'),
  validityPeriodEnd: dayjs(now(world)).add(27, 'day').format('YYYY-MM-DD 23:59:59'),
  activityRule: '每个订单限用一张，不与其他优惠券同时使用。',
  getFlag: 1,
})
