/*
 * Follows coupons as time passes and as they are claimed, comparing lists and counts after each
 * step. Every test has a world of its own, so moving the clock in one does not expire the coupons
 * of the other.
 */
import { beforeEach, expect, test } from 'vitest'
import type { Buyer } from '../buyer'
import { day, moveTime } from '../clock'
import { examples } from '../seed/examples'
import { ask, buyerOf, newWorld } from '../testing'

let buyer: Buyer
beforeEach(() => void (buyer = buyerOf(newWorld())))

const held = async (couponUseStatus: number) =>
  (await ask(buyer, 'bill.getBuyerCouponRecord', { body: { couponUseStatus }, query: { pageSize: '100' } }))
    .rows

test('a buyer has coupons of every state, which expire with time', async () => {
  const [unused, used, expired] = await Promise.all([0, 1, 2].map(held))
  expect([unused.length, used.length, expired.length].every(Boolean)).toBe(true)
  const { all, platform, local } = await ask(buyer, 'bill.getBuyerCouponCount')
  // The count named all takes in unused coupons only, and its two parts add up to it.
  expect([all, platform + local]).toEqual([unused.length, all])
  await moveTime(buyer.world, 40 * day)
  expect((await held(0)).length).toBe(0)
  // Unused coupons move to the expired ones while used ones stay used: 5 unused and 2 expired
  // would give 7.
  expect((await held(2)).length).toBe(unused.length + expired.length)
})

test('a coupon is claimed once, and holds for its goods', async () => {
  const path = [String(examples.twelveCoupons.goodsId)]
  const list = async () => (await ask(buyer, 'bill.couponList', { path, query: { pageSize: '20' } })).rows
  const offered = await list()
  expect(offered).toHaveLength(12)
  const { id } = offered.find(({ getFlag }) => !getFlag)!
  const claim = () => ask(buyer, 'index.getCoupon', { path: [String(id)] })
  await claim()
  await expect(claim()).rejects.toThrow('您已领取过该优惠券')
  expect((await list()).find(coupon => coupon.id === id)!.getFlag).toBe(1)
  // The coupon just claimed comes first among the unused ones.
  expect((await held(0))[0].couponId).toBe(id)
  const centre = await ask(buyer, 'index.couponCenter')
  const groups = [
    centre.commonCouponList,
    centre.rankCouponList,
    centre.goodsCouponList,
    centre.sellerCouponList,
  ]
  // A missing group fails the expectation here instead of throwing.
  expect(groups.every(group => group?.length)).toBe(true)
})
