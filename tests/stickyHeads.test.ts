/*
 * Measures on screen where sticky heads, tabs and drop-downs stand in relation to the content
 * below them. The tests scroll or tap and then compare edges in pixels, most often by polling,
 * since lists and layout settle some time after a tap. `openSmall` sets up the narrow screen with
 * large text, where heads take up the most room.
 */
import { expect, test } from 'vitest'
import { current, openApp } from './app'

/** A page on the smallest phone, in the large-text mode, and where its parts are. */
async function openSmall(at: string) {
  const { page } = await openApp({ as: '13800000001', at })
  await page.setViewportSize({ width: 320, height: 568 })
  await page.evaluate(() => void (document.documentElement.dataset.theme = 'big'))
  const screen = current(page)
  const box = async (part: string) => (await screen.locator(part).first().boundingBox())!
  const endOf = async (part: string) => {
    const { y, height } = await box(part)
    return y + height
  }
  return { screen, box, endOf }
}

test('a head sticks without a jump, and the list below it starts again in its place', async () => {
  const { screen, box, endOf } = await openSmall('/#/pages/module/activity/collection/findGoods')
  const scroll = (top: number) =>
    screen.locator('.scroller').evaluate((area, top) => area.scrollBy(0, top), top)

  const [head, list] = ['.sticky-section > .head', '.sticky-section > .head + *']
  await screen.locator(list).locator('.goods-row').nth(5).waitFor()
  const navEnd = await endOf('.nav-bar')
  /** How far the head still is from a place just before it sticks. What stands above it is drawn bit by bit. */
  const distance = async () => (await box(head)).y - navEnd - 30
  // Scrolls by what is left and measures again until less than 2 px remain. With the bar ending at
  // 50 and the head at 400 it scrolls by 320, which leaves the head at 80.
  await expect.poll(async () => (await scroll(await distance()), Math.abs(await distance()))).toBeLessThan(2)
  const before = (await box(list)).y
  await scroll(200)
  expect((await box(head)).y).toBeCloseTo(navEnd, 0)
  // The head stops after about 30 of the 200 px, but the list must move by the full 200: a head
  // that left the flow on sticking would make it jump.
  expect((await box(list)).y).toBeCloseTo(before - 200, 0)

  await screen.locator('.sort-bar').getByText('销量').tap()
  await expect.poll(async () => Math.abs((await box(list)).y - (await endOf(head)))).toBeLessThan(2)
  expect((await box(head)).y).toBeCloseTo(navEnd, 0)
})

test('categories to choose from open right below the sort bar', async () => {
  const { screen, box, endOf } = await openSmall('/#/pages/module/recommend/search-result?words=螺丝')
  await screen.locator('.sort-bar').getByText('分类').tap()
  await expect.poll(async () => (await box('.drop-down')).y - (await endOf('.sort-bar'))).toBeCloseTo(0, 0)
})

test('a choice that makes the head grow hides nothing of the list', async () => {
  const at = '/#/pages/module/activity/newArrival'
  const { page } = await openApp({ as: '13800000001', at })
  const screen = current(page)
  const list = screen.locator('.sticky-section > :last-child')
  await list.locator('article').nth(5).waitFor()
  await screen.locator('.scroller').evaluate(area => area.scrollTo(0, 700))
  await screen.getByText('五金工具', { exact: true }).tap()
  await screen.getByText('手动工具', { exact: true }).waitFor()
  // How many pixels of the list the head covers: a head ending at 140 over a list starting at 100
  // hides 40. A gap gives a negative number and passes.
  const hidden = async () => {
    const { y, height } = (await screen.locator('.head').boundingBox())!
    return y + height - (await list.boundingBox())!.y
  }
  await expect.poll(hidden).toBeLessThan(2)
})

test('tabs lead to their sections, also after something on the page has changed', async () => {
  const { page } = await openApp({
    as: '13800000001',
    at: '/#/pages/module/activity/collection/couponCenter',
  })
  const screen = current(page)
  const tabs = screen.locator('.section-tabs')
  // The distance between the lower edge of the tabs and the top of a section, counted from 0.
  const below = async (section: number) => {
    const { y, height } = (await tabs.boundingBox())!
    return Math.abs(
      (await screen.locator('.coupon-groups section').nth(section).boundingBox())!.y - y - height,
    )
  }
  await tabs.getByText('品类券').tap()
  await expect.poll(() => below(1)).toBeLessThan(2)
  // Taking a coupon changes the page between the two jumps, so a place measured before it may no
  // longer be right for the second.
  await screen.locator('section').nth(2).getByText('立即领取').first().tap()
  await page.getByText('领取成功').waitFor()
  await tabs.getByText('店铺券').tap()
  await expect.poll(() => below(3)).toBeLessThan(2)
  await tabs.locator('.chosen', { hasText: '店铺券' }).waitFor()
})
