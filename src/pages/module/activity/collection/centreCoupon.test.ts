/*
 * Checks the detail lines, action and requirement that centreCoupon gives for variations of one
 * sample coupon.
 */
import { expect, test } from 'vitest'
import { coupon, ofNobody, ofShop } from '@/testing/coupon'
import { centreCoupon } from './centreCoupon'

const number = '券编号：A1'
const rule = '使用规则：限用一张'

test.each([
  [ofNobody, { details: [rule, number], action: { text: '立即领取' } }],
  [{ ...ofShop, getFlag: 1 as const }, { details: [rule, '店铺：鼎盛', number] }],
  [
    { getFlag: 1 as const, couponRequirement: '' },
    { action: { text: '已领取', done: true }, requirement: '' },
  ],
])('a coupon of the centre with %o', (change, texts) => {
  // Fields left out of a row go unchecked, but `details` is compared in full, with its order and
  // length.
  expect(centreCoupon({ ...coupon, ...change })).toMatchObject(texts)
})
