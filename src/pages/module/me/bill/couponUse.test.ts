/*
 * Checks the button that each use state gives a coupon, and the notice for one whose time is still
 * to come, on a shared sample coupon.
 */
import { expect, test } from 'vitest'
import { coupon } from '@/testing/coupon'
import { couponStates, waitNotice } from './couponUse'

test('only an unused coupon has a button', () => {
  expect(couponStates.map(({ form }) => form(coupon))).toMatchObject([
    { requirement: '满100可用', action: { text: '立即使用' } },
    { faded: true, action: { text: '已使用', done: true, idle: true } },
    { faded: true, action: { text: '已过期', done: true, idle: true } },
  ])
})

test.each([
  ['2026-05-02 00:00:00', '请在2026-05-02 ~ 2026-05-31使用'],
  ['2026-05-01 00:00:00', undefined],
  ['明天', undefined],
])('on the first of May a coupon from %s on says: %s', (validityPeriodBegin, notice) => {
  // At noon on 1 May, midnight of that day has passed, so only the start on 2 May gives a notice.
  const waiting = { ...coupon, validityPeriodBegin, validityPeriodEnd: '2026-05-31 23:59:59' }
  expect(waitNotice(waiting, new Date(2026, 4, 1, 12).getTime())).toBe(notice)
})
