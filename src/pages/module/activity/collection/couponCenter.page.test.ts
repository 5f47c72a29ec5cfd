/*
 * Drives the coupon page by taps against a sandbox back end that records calls and fails them by
 * key. Failures are set between opening the page and the tap they are meant for, so they hit the
 * claim or the reload after it and spare the first load. The last test needs no page and calls
 * couponGroups directly.
 */
import { screen } from '@testing-library/dom'
import { expect, test } from 'vitest'
import { expectRefusal, openPage, see, tap } from '@/testing'
import { couponGroups } from './couponGroups'

test('a coupon is claimed once, however often it is tapped, and is among the usable ones', async () => {
  const sandbox = await openPage('/pages/module/activity/collection/couponCenter')
  const claim = await see('立即领取')
  // Takes the number out of the label that begins with 可用; a label without digits throws instead
  // of counting as 0.
  const count = async () => Number((await see(/^可用/)).textContent!.match(/\d+/)![0])
  const before = await count()
  // Nothing is awaited between the two clicks, so the second comes before the answer to the first.
  claim.click()
  claim.click()
  await see('领取成功')
  await expect.poll(count).toBe(before + 1)
  expect(await sandbox.calls({ key: 'index.getCoupon' })).toHaveLength(1)
})

test('on a slow network the next coupon can be claimed before the first one is there', async () => {
  const sandbox = await openPage('/pages/module/activity/collection/couponCenter')
  await see('立即领取')
  // Both answers take 500 ms, which leaves time to tap the second button while the first claim is
  // still running.
  await sandbox.fail({ key: 'index.getCoupon', how: 'slow', ms: 500, times: 2 })
  const [first, second] = screen.getAllByText('立即领取')
  first.click()
  await see('领取中…')
  second.click()
  await expect
    .poll(() => [first, second].map(button => button.textContent!.trim()))
    .toEqual(['已领取', '已领取'])
  expect(await sandbox.calls({ key: 'index.getCoupon' })).toHaveLength(2)
})

test('a coupon is marked as claimed, also where the offers fail to load again', async () => {
  const sandbox = await openPage('/pages/module/activity/collection/couponCenter')
  const claim = await see('立即领取')
  // The claim succeeds and the reload after it gets no answer, so 已领取 can't come from fresh
  // offers.
  await sandbox.fail({ key: 'index.couponCenter', how: 'no answer', times: 1 })
  claim.click()
  await see('领取成功')
  await expect.poll(() => claim.textContent!.trim()).toBe('已领取')
  await see('无法连接到服务器！')
})

test('a coupon whose answer got lost is found, at the latest with the next try', async () => {
  const sandbox = await openPage('/pages/module/activity/collection/couponCenter')
  const claim = await see('立即领取')
  await sandbox.fail({ key: 'index.getCoupon', how: 'lost answer', times: 1 })
  // With the reload failing too, the page can't learn that the claim went through, and offers 立即领取
  // again.
  await sandbox.fail({ key: 'index.couponCenter', how: 'no answer', times: 1 })
  claim.click()
  await see('无法连接到服务器！')
  await expect.poll(() => claim.textContent!.trim()).toBe('立即领取')
  claim.click()
  await see('领取成功')
  await expect.poll(() => claim.textContent!.trim()).toBe('已领取')
})

test('the back end decides on a coupon that has been claimed before', async () => {
  expectRefusal('index.getCoupon')
  const sandbox = await openPage('/pages/module/activity/collection/couponCenter')
  await tap('已领取')
  await see('您已领取过该优惠券')
  // The one call is the opening load: a refused claim doesn't fetch the offers again.
  expect(await sandbox.calls({ key: 'index.couponCenter' })).toHaveLength(1)
})

test('the details of one coupon are open at a time', async () => {
  await openPage('/pages/module/activity/collection/couponCenter')
  await see('详情信息')
  const [first, second] = screen.getAllByText('详情信息')
  // Opening the second card closes the first, so the count stays 1; tapping the open card again
  // brings it to 0.
  for (const [card, open] of [
    [first, 1],
    [second, 1],
    [second, 0],
  ] as const) {
    card.click()
    await expect.poll(() => screen.queryAllByText(/^使用规则/).length).toBe(open)
  }
})

test('groups without coupons have no tab', () => {
  const nothing = { userCouponCount: 0, commonCouponList: null, rankCouponList: [], goodsCouponList: null }
  expect(couponGroups({ ...nothing, sellerCouponList: null })).toEqual([])
  const sellerCouponList = [{ id: 1 }] as never
  expect(couponGroups({ ...nothing, sellerCouponList })).toEqual([{ name: '店铺券', list: sellerCouponList }])
})
