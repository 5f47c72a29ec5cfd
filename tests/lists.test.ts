/*
 * Looks at goods in the running app: in which order their pages are asked for and what a failure
 * repeats, whether four columns stay within the screen after scrolling, and how two prices share a
 * narrow tile. The first test reads the calls that the sandbox has recorded, the other two measure
 * boxes on the screen.
 */
import { expect, test } from 'vitest'
import { current, openApp, tab } from './app'

test('goods go on as long as the buyer scrolls, and a page that failed comes at a tap', async () => {
  const { page, sandbox } = await openApp({ as: '13800000001' })
  await tab(page, '我的').tap()
  const screen = current(page)
  await screen.getByText('· 精选好货 ·').waitFor()
  const scroll = () => screen.locator('.scroller').evaluate(area => area.scrollTo(0, area.scrollHeight))
  /** Near the end the next ones may have been asked for already. */
  const pages = async () =>
    (await sandbox.calls({ key: 'system.recommendgoods' }))
      .filter(({ query }) => query.position === 'me')
      .map(({ query }) => Number(query.index))

  // Each try scrolls down again, because the end moves away as goods are added.
  await expect.poll(async () => (await scroll(), pages())).toContain(2)
  await sandbox.fail({ key: 'system.recommendgoods', how: 'code -1', times: 1 })
  const failure = screen.getByText('加载失败，点击重试')
  await expect.poll(async () => (await scroll(), failure.isVisible())).toBe(true)
  const asked = await pages()
  // Pages are asked for from 1 on without a gap or a repeat, the failed one included.
  expect(asked).toEqual(asked.map((_, index) => index + 1))
  await failure.tap()
  // The tap asks for the failed page again, so [1, 2, 3] becomes [1, 2, 3, 3]. Later pages may
  // follow at once and are cut off before the comparison.
  await expect.poll(async () => (await pages()).slice(0, asked.length + 1)).toEqual([...asked, asked.length])
  await failure.waitFor({ state: 'hidden' })
})

test('four columns keep their places while the buyer scrolls to and fro', async () => {
  const { page } = await openApp({ as: '13800000001' })
  await tab(page, '首页').waitFor()
  await page.evaluate(() => (location.hash = '/pages/module/recommend/search-result?words=螺丝'))
  const screen = current(page)
  await screen.getByLabel('列表，点击切换').tap()
  await screen.getByLabel('两列，点击切换').tap()
  const goods = screen.locator('.compact:visible')
  await goods.first().waitFor()
  const scroll = (top: number) =>
    screen.locator('.scroller').evaluate((area, to) => area.scrollTo(0, to), top)
  // The browser cuts 1e6 down to the end of the list, wherever that is at the moment.
  await expect.poll(async () => (await scroll(1e6), goods.count())).toBeGreaterThan(60)

  await scroll(0)
  const ends = () => goods.evaluateAll(all => all.map(card => card.getBoundingClientRect().right))
  // The rightmost edge of all the cards tells whether a column has slipped out of the screen.
  await expect.poll(async () => Math.max(...(await ends()))).toBeLessThanOrEqual(page.viewportSize()!.width)
})

test('a dropped price stands above the old one, however narrow the tile', async () => {
  const { page } = await openApp({ as: '13800000001' })
  await tab(page, '首页').waitFor()
  await current(page).getByText('订阅', { exact: true }).tap()
  const prices = current(page).locator('.dropped .prices').first()
  const [price, old] = await Promise.all(
    ['.price', 's'].map(part => prices.locator(part).first().boundingBox()),
  )
  // With a new price at 100 that is 20 high, the old one has to begin at 110 or lower.
  expect(old!.y).toBeGreaterThanOrEqual(price!.y + price!.height / 2)
  expect(old!.x).toBeCloseTo(price!.x, 0)
})
