/*
 * Checks the buyer's own page: calling customer service, signing for a parcel, and what an
 * unapproved buyer gets to see. Counts and approval come from the back end after the page shows,
 * so they are polled rather than read once.
 */
import { expect, test, vi } from 'vitest'
import { SERVICE_HOTLINE } from '@/env'
import { $tools } from '@/norvane-df/utils/tools'
import { back, currentPage, isWindowShown } from '@/shell'
import { pressBackKey } from '@/shell/pages'
import { currentPath, openPage, see, seeNot, tap, type } from '@/testing'

const path = '/pages/module/me/me'
/**
 * Gives the whole text of the button around a label. The parseInt calls below rely on the number
 * standing first in it.
 */
const badgeOf = async (label: string) => (await see(label)).closest('button')!.textContent

test('whoever wants to call somebody finds two numbers, and is back on the page with the back key', async () => {
  const call = vi.spyOn($tools, 'callPhone').mockResolvedValue()
  await openPage(path)
  await tap('联系客服')
  await tap('0579-87110501')
  await tap(SERVICE_HOTLINE)
  expect(call.mock.calls).toEqual([['0579-87110501'], [SERVICE_HOTLINE]])
  // With the window open, the back key closes just that and leaves the page where it is.
  await pressBackKey()
  expect(isWindowShown('customerService')).toBe(false)
  expect(currentPath()).toBe(path)
})

test('signs for a parcel by its code, and counts it no more', async () => {
  const sandbox = await openPage(path)
  const [code] = await sandbox.parcels({ mobile: '13800000001' })
  await see('王建国')
  await expect.poll(() => badgeOf('待收货')).toMatch(/\d/)
  await expect.poll(() => badgeOf('消息')).toBe('3')
  const waiting = Number.parseInt(await badgeOf('待收货'))

  await tap('扫一扫')
  await tap('允许')
  // This is no parcel code, so it must be turned down before the real one is tried.
  await type('也可以输入码上的编号', 'WJ20220')
  await tap('确定')
  await see('请扫包裹码')

  await tap('扫一扫')
  // The blanks around the code check that typed input is trimmed.
  await type('也可以输入码上的编号', ` ${code} `)
  await tap('确定')
  await see('签收成功')
  await expect.poll(async () => Number.parseInt(await badgeOf('待收货'))).toBe(waiting - 1)
})

test('leads a buyer to the attestation until the shop is approved', async () => {
  const sandbox = await openPage(path, { as: '13800000003' })
  await see('去认证')
  await seeNot('· 精选好货 ·')
  await seeNot('自由市场')
  for (const entry of ['待付款', '优惠券', '地址管理', '消息', '扫一扫']) {
    await tap(entry)
    await expect.poll(currentPath).toBe('/pages/module/authentication/attestation')
    await back()
    // The page has to be back before the next entry can be tapped.
    await expect.poll(currentPath).toBe(path)
  }

  // The approval happens at the back end only. The detour to the settings makes the page show
  // again, and with that it must drop 去认证 and open the orders.
  await sandbox.attest({ mobile: '13800000003', approved: true })
  await tap('设置')
  await expect.poll(currentPath).toBe('/pages/system/system')
  await back()
  await see('13800000003')
  await see('· 精选好货 ·')
  await seeNot('去认证')
  await tap('待付款')
  await expect.poll(currentPath).toBe('/pages/module/order/order')
  expect(currentPage()?.query).toEqual({ index: '1' })
})
