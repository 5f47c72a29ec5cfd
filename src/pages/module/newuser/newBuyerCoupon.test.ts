/*
 * Lays one changed field at a time over the sample coupon and compares just the texts that follow
 * from it.
 */
import { expect, test } from 'vitest'
import { coupon } from '@/testing/coupon'
import { newBuyerCoupon } from './newBuyerCoupon'

test.each([
  [{ goodsRange: 1 }, { details: ['全场通用：全场通用，可直接在支付时使用 ', '券编号：A1'] }],
  [{ ifGet: 1 as const }, { action: { text: '已领取', done: true } }],
])("a new buyer's coupon with %o", (change, texts) => {
  expect(newBuyerCoupon({ ...coupon, ...change })).toMatchObject(texts)
})
