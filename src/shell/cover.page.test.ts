/*
 * Opens each thing that can cover a page, leaves the page below it by the back key or for another
 * page, and checks that the cover goes. It also checks that a page can open the scanner from its
 * own `onShow`.
 */
import { expect, test } from 'vitest'
import { openPage, openSample, see, seeNot } from '@/testing'
import { onShow } from './lifecycle'
import { currentPage, pressBackKey, pushPage } from './pages'
import { requestPayment, type ProviderOrder } from './payment'
import { playVideo } from './player'
import { scanCode } from './scanner'

const page = '/pages/module/auth/register'

test.each<[string, () => Promise<unknown>]>([
  ['扫一扫', scanCode],
  ['视频', () => playVideo('/uploads/1.mp4')],
  ['微信支付', () => requestPayment('wxpay', {} as ProviderOrder).catch(() => {})],
])('the back key closes what covers the page, as does another page: %s', async (label, cover) => {
  await openPage(page, { as: '' })
  for (const leave of [pressBackKey, () => pushPage('/norvane-df/pages/404')]) {
    expect(currentPage()?.row.path).toBe(page)
    const ended = cover()
    await see(label)
    await leave()
    // The cover's promise has to settle through the leaving alone, or the test hangs here.
    await ended
    await seeNot(label)
  }
})

test('a page can scan as soon as it shows', async () => {
  await openSample(() => {
    onShow(() => void scanCode())
    return () => []
  })
  await see('扫一扫')
})
