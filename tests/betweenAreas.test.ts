/*
 * Walks through whole journeys that cross from one area of the app into another, and checks that
 * going back leads the buyer home. Each test opens the app anew, acts by the texts on the screen,
 * and steps back until the home page's tab shows.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { current, openApp, tab } from './app'

/**
 * Texts are looked up when a step runs, so one hand serves across all changes of page. A tap on a
 * string needs the whole text, while a look is content with a part of it.
 */
const hand = (page: Page) => ({
  tap: (text: string | RegExp) => current(page).getByText(text, { exact: true }).first().tap(),
  /** In a pop-up. */
  press: (text: string | RegExp) => page.getByText(text, { exact: true }).last().tap(),
  see: (text: string | RegExp) => current(page).getByText(text).first().waitFor(),
})

test('who taps a shared link and signs in only then gets there, above the home page', async () => {
  const { page } = await openApp({ at: '/op/live.html?id=901' })
  const { tap, see } = hand(page)
  await tap('其他登录方式')
  await tap('账号密码登录')
  await current(page).getByPlaceholder('手机号').fill('13800000002')
  await current(page).getByPlaceholder('密码').fill('Quellan123')
  await tap('已阅读并同意')
  await current(page).getByRole('button', { name: '登录', exact: true }).tap()
  await see(/人正在观看/)
  // One step back must reach the home page, not the log-in pages in between.
  await page.goBack()
  await tab(page, '首页').waitFor()
})

test('who has paid with a coupon from a live show finds the show ended, and his way home', async () => {
  const { page, sandbox } = await openApp({ as: '13800000002' })
  const { tap, press, see } = hand(page)
  await tap('直播')
  await tap('浙江匠铎工具制造有限公司')
  // So many coupons are left.
  await tap('60')
  await press('立即领取')
  await page.getByText('立即使用').waitFor()
  await page.goBack()
  await tap('商品')
  await press(/汽油链锯/)
  await tap('立即购买')
  const picker = page.locator('.sku-picker')
  await picker.getByText('整批', { exact: true }).tap()
  await picker.getByLabel(/^增加/).first().tap()
  await picker.getByText('立即购买').tap()
  await tap('1张可用优惠券')
  await press('使用')
  await see('10元')
  await tap('提交订单')
  await tap('支付宝')
  // The order is already submitted here, but its payment is confirmed only after the show is over.
  await sandbox.moveShow({ activityId: 901, move: 'end' })
  await tap('确认支付')
  await page.getByText('立即支付').tap()
  await see('订单支付成功')
  await page.goBack()
  await see('立即购买')
  await page.goBack()
  await see('直播已结束')
  await page.goBack()
  await tab(page, '首页').waitFor()
  expect(await sandbox.refusals()).toEqual([])
})
