/*
 * Checks the order of the home page's pop-ups without opening one. `nextPopup` gets the contents,
 * the `showModel` flag and the pop-up that has closed, and the tables name the id that must
 * follow.
 */
import { expect, test } from 'vitest'
import type { CouponDto } from '@/api/records/coupon'
import type { ActivityProcess } from '@/api/records/promotion'
import { nextPopup, type PopupContents, type PopupId } from './homePopupChain'

const coupons = [{ id: 1 } as CouponDto]
const activityProcess = { id: 7 } as ActivityProcess
const advert = { dataSource: { image: '/advert.png', classify: 'goods', target: 'in_app' } }

// With `showModel` false the optional pop-ups are passed over: the fourth row opens the coupon at
// first, and nothing later, as the advert behind it is optional too.
test.each<[PopupContents, string | undefined, string | undefined]>([
  [{}, undefined, undefined],
  [{ kelboNum: 2, mktCouponDtoList: coupons, ...advert }, 'kelbo', 'kelbo'],
  [{ mktCouponDtoList: coupons, canGetCouponDtoList: coupons }, 'redpacket', 'redpacket'],
  [{ mktCouponDtoList: [], canGetCouponDtoList: coupons, ...advert }, 'coupon', undefined],
  [{ activityProcess, ...advert }, 'activity', undefined],
  [{ activityProcess }, 'activityProgress', undefined],
])('%o opens "%s" first, and "%s" once the optional ones have been shown', (contents, first, later) => {
  expect(nextPopup(contents, true)).toBe(first)
  expect(nextPopup(contents, false)).toBe(later)
})

const everything = {
  kelboNum: 2,
  mktCouponDtoList: coupons,
  canGetCouponDtoList: coupons,
  activityProcess,
  ...advert,
}

test('they follow one another, up to the advert', () => {
  const order: PopupId[] = ['kelbo', 'redpacket', 'coupon']
  // Each id is taken as the one that closes, so the expected list is the same order moved on by
  // one.
  expect(order.map(id => nextPopup(everything, true, id))).toEqual([...order.slice(1), 'activity'])
})

test('nothing follows on an advert', () => {
  expect(nextPopup(everything, true, 'activity')).toBeUndefined()
})

// Lists count while their pop-up is still to come. After the red packet its own coupons no longer
// matter, and null for the next list lets the advert open.
test.each<[PopupId, CouponDto[] | null, CouponDto[] | null, string | undefined]>([
  ['kelbo', null, null, 'activity'],
  ['kelbo', [], null, undefined],
  ['redpacket', coupons, null, 'activity'],
  ['redpacket', null, [], undefined],
  ['coupon', null, coupons, 'activity'],
])('after "%s", with %o and %o, opens "%s"', (id, mktCouponDtoList, canGetCouponDtoList, next) => {
  const contents = { kelboNum: 0, mktCouponDtoList, canGetCouponDtoList, ...advert }
  expect(nextPopup(contents, true, id)).toBe(next)
})
