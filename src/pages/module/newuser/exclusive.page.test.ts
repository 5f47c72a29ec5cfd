/*
 * Reads the tabs off the texts that end in 元专区 and sets them against the requests that the sandbox
 * has noted. The number in `as` decides which buyer's coupons the page gets.
 */
import { screen } from '@testing-library/dom'
import { expect, test } from 'vitest'
import { openPage, see, tap } from '@/testing'

const path = '/pages/module/newuser/exclusive'
const zones = () => screen.queryAllByText(/元专区$/).map(({ textContent }) => textContent!.trim())

test('the three cheapest coupons have a tab each, and a claim leaves tab and goods as they are', async () => {
  const sandbox = await openPage(path, { as: '13800000003' })
  await see('20元专区')
  expect(zones()).toEqual(['10元专区', '20元专区', '30元专区'])
  await tap('20元专区')
  const claim = await see('立即领取')
  // No wait lies between the clicks, so the second comes before any answer to the first.
  claim.click()
  claim.click()
  await see('已领取')
  expect((await see('20元专区')).getAttribute('aria-pressed')).toBe('true')
  expect(await sandbox.calls({ key: 'index.getCoupon' })).toHaveLength(1)
  // A third entry would mean that the claim had loaded the goods again.
  const asked = (await sandbox.calls({ key: 'index.getNewBuyerCouponGoods' })).map(({ body }) => body)
  expect(asked).toMatchObject([{ goodsRange: 1 }, { goodsRange: 2 }])
})

test('a buyer with two coupons has two tabs', async () => {
  await openPage(path, { as: '13800000002' })
  await see('50元专区')
  expect(zones()).toEqual(['20元专区', '50元专区'])
})
