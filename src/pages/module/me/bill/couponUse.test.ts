import { expect, test } from 'vitest'
import type { CouponDto } from '@/api/records/coupon'
import { waitNotice } from './couponUse'

test.each([
  ['2026-05-02 00:00:00', '请在2026-05-02 ~ 2026-05-31使用'],
  ['2026-05-01 00:00:00', undefined],
  ['明天', undefined],
])('on the first of May a coupon from %s on says: %s', (validityPeriodBegin, notice) => {
  const coupon = { validityPeriodBegin, validityPeriodEnd: '2026-05-31 23:59:59' } as CouponDto
  expect(waitNotice(coupon, new Date(2026, 4, 1, 12).getTime())).toBe(notice)
})
