/*
 * Plays three longer visits: a first order with a coupon, a change of buyers on one phone, and a
 * flash sale that ends while its goods are being ordered. The page is worked through the small
 * helpers of hand, while the sandbox does what a buyer can't, such as approving him, shipping or
 * moving on to the next sale. The first two visits share a sign-in by password.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { flashSaleAt } from '../sandbox/seed/promotions'
import { SellerType } from '../src/api/records/seller'
import { current, openApp, tab } from './app'

/** What a buyer does, by the texts that he sees. */
const hand = (page: Page) => ({
  // Takes the first match on the current screen, whereas press takes the last one on the whole
  // page.
  tap: (text: string | RegExp) => current(page).getByText(text, { exact: true }).first().tap(),
  /** In a pop-up, too. */
  press: (text: string) => page.getByText(text, { exact: true }).last().tap(),
  tapPicture: (label: string) => current(page).getByLabel(label).tap(),
  see: (text: string | RegExp) => current(page).getByText(text).first().waitFor(),
})

test('a new buyer orders with his first coupon, receives the goods and buys them again', async () => {
  const mobile = '13800000003'
  const { page, sandbox } = await openApp()
  await sandbox.attest({ mobile, approved: true })
  await signIn(page, mobile)
  const { tap, press, tapPicture, see } = hand(page)
  await tapPicture('新人红包 先领再买')
  await tap('立即领取')
  await see('已领取')
  await tap('立即抢购')
  await tap('立即购买')
  // Kept to recognise the same goods among the regular purchases at the end.
  const number = await page.locator('.sku-picker').getByText(/^货号/).innerText()
  const more = page.getByLabel(/^增加/).first()
  await more.tap()
  await more.tap()
  await page.locator('.sku-picker').getByText('立即购买').tap()

  await tap('1张可用优惠券')
  await page.getByText('新人专享').last().tap()
  await press('使用')
  await tap('提交订单')
  await tap('支付宝')
  await tap('确认支付')
  await page.getByText('立即支付').tap()
  await see('订单支付成功')
  await sandbox.moveOrder({ mobile, step: 'ship' })
  await tap('返回首页')
  await tab(page, '我的').tap()
  await current(page).getByText('待收货').tap()
  await tap('确认收货')
  await press('确认')
  // The only order leaves this list once its receipt is confirmed, so the list is empty again.
  await see('还没有订单')
  await page.goBack()

  await tab(page, '进货单').tap()
  await tap(/常购清单/)
  await see(number)
})

async function signIn(page: Page, mobile: string) {
  const { tap } = hand(page)
  await tap('其他登录方式')
  await tap('账号密码登录')
  await current(page).getByPlaceholder('手机号').fill(mobile)
  await current(page).getByPlaceholder('密码').fill('Quellan123')
  await tap('已阅读并同意')
  await current(page).getByRole('button', { name: '登录', exact: true }).tap()
  // The sign-in is over only when the tabs are there, so that a caller can tap one at once.
  await tab(page, '首页').waitFor()
}

test('who signs in on the phone of another buyer finds nothing of his', async () => {
  const { page } = await openApp({ as: '13800000001' })
  const { tap, press, tapPicture, see } = hand(page)
  const openSearch = async () => {
    await tab(page, '首页').tap()
    await current(page).locator('.home-head').getByLabel('搜索', { exact: true }).tap()
    await see('猜你想搜')
  }
  await openSearch()
  await current(page).getByRole('searchbox').fill('铜钥匙坯')
  await page.keyboard.press('Enter')
  await see('综合排序')
  await page.goBack()
  await see('猜你想搜')
  await see('铜钥匙坯')
  await page.goBack()
  await tab(page, '进货单').tap()
  await current(page).getByLabel('全选').tap()
  // At least one shop has to be chosen, or the 0 that the next buyer sees would prove nothing. 0家店
  // doesn't match, 1家店 and 10家店 do.
  await see(/[1-9]\d*家店/)
  await tab(page, '我的').tap()
  await tapPicture('设置')
  await tap('退出登录')
  await press('确认')

  await signIn(page, '13800000002')
  await openSearch()
  // count doesn't wait, but openSearch has already waited for the screen to show.
  expect(await current(page).getByText('铜钥匙坯').count()).toBe(0)
  await page.goBack()
  await tab(page, '进货单').tap()
  await see('0家店')
})

test('goods whose sale ends while they are ordered cost the same on the list as in the order', async () => {
  const { page, sandbox } = await openApp({ as: '13800000002' })
  const { tap, see } = hand(page)
  // One that has just begun doesn't end before its time.
  await sandbox.nextFlashSale({ seconds: 0 })
  // moveTime is called without a change just to learn the sandbox's time, from which the seed
  // works out the sale that is running.
  const sale = flashSaleAt(Number(await sandbox.moveTime({})))
  await tap('更多惊喜 >')
  // The home page has goods, too, and says the same of its sale.
  await current(page).getByText('更多惊喜 >').waitFor({ state: 'hidden' })
  await see('抢购中')
  // Neither freight nor a reduction comes on top of these, which the list doesn't know.
  const plain = sale.goods.filter(
    ({ shop, skus }) => shop.sellerType !== SellerType.factory && !shop.fullReduction && skus[0].stock > 0,
  )
  // One of the plain goods is enough: codes 101 and 102 would give ^货号：(101|102), and the first
  // match on the screen is tapped.
  await tap(new RegExp(`^货号：(${plain.map(({ spuCode }) => spuCode).join('|')})`))
  await tap('加入进货单')
  await page.getByLabel(/^增加/).first().tap()
  await page.locator('.sku-picker').getByText('加入进货单').tap()
  await page.getByText('已添加进货单').waitFor()
  await current(page)
    .locator('button', { hasText: /^\d+ *进货单$/ })
    .tap()
  await current(page)
    .getByLabel(/^选择店铺/)
    .first()
    .tap()
  // Looks beside the last text that begins with 合计 for the first amount with two decimals, so 合计
  // ¥12.50 gives the string 12.50.
  const sum = async () =>
    (await current(page).getByText(/^合计/).last().locator('..').innerText()).match(/\d+\.\d\d/)?.[0]
  // The total may lag behind the tap, so it is read only after it has left 0.00.
  await expect.poll(sum).not.toBe('0.00')
  const before = await sum()
  await sandbox.nextFlashSale({ seconds: 0 })
  await tap('结算')
  await current(page).getByText('提交订单').waitFor()
  const ordered = await sum()
  // The order is priced after the sale, while before still holds the sum from during it. Without
  // this check the last one could pass though no price had changed.
  expect(ordered).not.toBe(before)
  await page.goBack()
  await expect.poll(sum).toBe(ordered)
})
