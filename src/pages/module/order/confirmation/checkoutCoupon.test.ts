/*
 * Checks that a coupon at checkout gets its sign, the label for more, and exactly two lines of
 * details.
 */
import { expect, test } from 'vitest'
import { coupon, ofShop } from '@/testing/coupon'
import { checkoutCoupon } from './checkoutCoupon'

test("a coupon for an order stands below its shop, and needn't name it", () => {
  const details = ['使用规则：限用一张', '券编号：A1']
  expect(checkoutCoupon({ ...coupon, ...ofShop })).toMatchObject({ more: '详细信息', details, sign: '¥' })
})
