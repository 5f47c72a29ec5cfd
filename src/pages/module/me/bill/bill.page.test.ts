/*
 * Drives the Kelbo, record and coupon pages through their visible texts and checks what the buyer
 * then reads. Each test opens its own page and acts with tap and type; since answers come later
 * than taps, results are awaited or polled. Two tests also use the sandbox that openPage returns
 * to make a chosen call fail.
 */
import { screen } from '@testing-library/dom'
import { expect, test, vi } from 'vitest'
import { pushPage } from '@/shell'
import { currentPath, openPage, see, seeNot, tap, type } from '@/testing'

test('Kelbo that have been paid for are there at once', async () => {
  await openPage('/pages/module/me/bill/beans')
  const account = (await see('累计获得')).closest('section')!
  // Until the count has come, parseInt would give NaN, and the comparison with before + 125 at the
  // end would mean nothing.
  await vi.waitFor(() => expect(account.textContent).toMatch(/^\d+/))
  const before = Number.parseInt(account.textContent!)

  await tap('兑换Kelbo')
  await see('兑换Kelbo（1元=10Kelbo）')
  await tap('确认购买')
  await see('金额最大两位小数，且大于0')
  // Two decimals pass the first check, but 0.04 × 10 = 0.4 rounds to 0 Kelbo, so the second check
  // must stop it.
  await type('￥', '0.04')
  await see('0个Kelbo')
  await tap('确认购买')
  await see('金额太少，换不到Kelbo')
  await type('￥', '12.5')
  await see('125个Kelbo')
  await tap('微信支付')
  await tap('确认购买')
  await tap('立即支付')

  await see('购买Kelbo')
  await see('+125')
  await seeNot('确认购买')
  expect(Number.parseInt(account.textContent!)).toBe(before + 125)
})

test('a month that fails to load shows nothing of the one before', async () => {
  const sandbox = await openPage('/pages/module/me/bill/record')
  await see(/^使用:\d/)
  // Set only after the first month has loaded, so that the one failure hits the month chosen next.
  await sandbox.fail({ key: 'bill.getKelboMonthDetail', how: 'HTTP 500', times: 1 })
  await tap(/^\d{4}年\d\d月$/)
  await tap('2025年')
  await tap('确定')
  await see(/^2025年/)
  await see('重新加载')
  expect((await see(/^使用:/)).textContent).toBe('使用:')
  expect(screen.queryByText('每日签到')).toBeNull()
})

/**
 * Several coupons can have the same button text, so the button is looked up inside the card that
 * carries the tag.
 */
const useCoupon = async (tag: string) =>
  (await see(tag, 'b')).closest('.coupon')!.querySelector<HTMLElement>('.pill')!.click()

test('a coupon leads to where it can be used, once its time has come', async () => {
  await openPage('/pages/module/me/bill/coupon')
  await useCoupon('明日可用')
  await see(/^请在.* ~ .*使用$/)
  const tab = await see(/^全部（\d+）$/)
  const unused = tab.textContent
  await tap('已过期')
  await seeNot('立即使用')
  // A changed count shows that the answer for the expired coupons has arrived before the test
  // switches back.
  await vi.waitFor(() => expect(tab.textContent).not.toBe(unused))
  await tap('未使用')
  await tap(/^本地仓券（\d+）$/)
  await seeNot('全场通用')
  await useCoupon('本地仓券')
  await vi.waitFor(() => expect(currentPath()).toBe('/pages/module/shop/index'))
})

test('whoever has no coupons is led to where they are given out', async () => {
  // Another page comes first so that the failure is in place before the coupon page makes its
  // call.
  const sandbox = await openPage('/pages/system/clear-cache')
  await sandbox.fail({ key: 'bill.getBuyerCouponRecord', how: 'nothing found' })
  await pushPage('/pages/module/me/bill/coupon')
  await tap('去领券')
  await expect.poll(currentPath).toBe('/pages/module/activity/collection/couponCenter')
})
