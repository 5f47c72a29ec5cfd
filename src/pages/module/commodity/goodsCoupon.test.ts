/*
 * Checks the texts and the button of a goods' coupon for different values of getFlag.
 */
import { expect, test } from 'vitest'
import { coupon, ofShop } from '@/testing/coupon'
import { goodsCoupon } from './goodsCoupon'

// A flag of 2 has no entry among the actions, so the button is missing, yet the coupon is faded
// like any that is not 0.
test.each([
  [
    ofShop,
    {
      title: '满100减5',
      details: ['使用规则：限用一张', '券编号：A1'],
      action: { text: '立即领取' },
      faded: false,
    },
  ],
  [{ getFlag: 1 as const }, { action: { text: '已领取', done: true, idle: true }, faded: true }],
  [{ getFlag: 2 as never }, { action: undefined, faded: true }],
])('a coupon for a goods with %o', (change, texts) => {
  expect(goodsCoupon({ ...coupon, ...change })).toMatchObject(texts)
})
