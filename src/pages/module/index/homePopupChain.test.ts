import { expect, test } from 'vitest'
import type { CouponDto } from '@/api/records/coupon'
import { firstPopup, type PopupContents } from './homePopupChain'

const coupons = [{ id: 1 } as CouponDto]
const advert = { imgUrl: '/advert.png' }

test.each<[Partial<PopupContents>, string | undefined, string | undefined]>([
  [{}, undefined, undefined],
  [{ kelboNum: 2, mktCouponDtoList: coupons, ...advert }, 'kelbo', 'kelbo'],
  [{ mktCouponDtoList: coupons, canGetCouponDtoList: coupons }, 'redpacket', 'redpacket'],
  [{ mktCouponDtoList: [], canGetCouponDtoList: coupons, ...advert }, 'coupon', undefined],
  [{ activityProgressId: 7, ...advert }, 'activity', undefined],
  [{ activityProgressId: 7 }, 'activityProgress', undefined],
])('%o opens "%s" first, and "%s" once the optional ones have been shown', (contents, first, later) => {
  const all = { kelboNum: 0, mktCouponDtoList: null, canGetCouponDtoList: null, ...contents }
  expect(firstPopup(all, true)).toBe(first)
  expect(firstPopup(all, false)).toBe(later)
})
