/*
 * Checks the texts of the two basic coupon forms against one sample coupon, changed where a case
 * needs it.
 */
import { expect, test } from 'vitest'
import { coupon, ofNobody, ofShop } from '@/testing/coupon'
import { held, offered } from './couponForms'

test('an offered coupon says when and from what amount it can be used', () => {
  const texts = { title: '限用一张', period: '2024.03.01-2024.03.31', requirement: '满 ¥ 100可用' }
  expect(offered(coupon)).toMatchObject(texts)
  // A period needs both ends: without one the text is empty, not half a range.
  expect(offered({ ...coupon, validityPeriodEnd: '' })).toMatchObject({ period: '' })
})

// The shop's line depends on the coupon's type alone, so it stays, with nothing after the colon,
// where the shop has no description.
test.each([
  [{}, ['使用规则：限用一张', '券编号：A1']],
  [ofShop, ['使用规则：限用一张', '店铺：鼎盛', '券编号：A1']],
  [ofNobody, ['使用规则：限用一张', '店铺：', '券编号：A1']],
])('the details of an own coupon with %o', (change, details) => {
  expect(held({ ...coupon, ...change })).toMatchObject({ requirement: '满100可用', details })
})
