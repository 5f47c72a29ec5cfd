/*
 * Checks the search by words and by photo: how earlier words fold, where a search looks, how
 * steadily the hits stand and to what size a photo is brought. Earlier words are written straight
 * into localStorage, while slow or refused answers come from the sandbox. Several screens are
 * reached by a change of the hash, which keeps the app running instead of loading it anew.
 */
import sharp from 'sharp'
import { expect, test } from 'vitest'
import { current, openApp, tab } from './app'

test('earlier words fold by the rows that they fill', async () => {
  const { page } = await openApp({ as: '13800000001' })
  await tab(page, '首页').waitFor()
  const words = Array.from({ length: 40 }, (_, index) => `${index + 1} 号螺丝`)
  // Both search pages get the same 40 words before either of them is opened.
  await page.evaluate(list => {
    for (const key of ['searchHistory', 'factoryDeliverySearchHistory']) localStorage.setItem(key, list)
  }, JSON.stringify(words))

  const chips = current(page).locator('.word-chips').first()
  /** How many rows there are, with how many words. */
  async function shown() {
    const tops = await chips
      .locator('li')
      .evaluateAll(all => all.map(chip => chip.getBoundingClientRect().top))
    // Chips with the same top share a row, so tops of 100, 100 and 140 make two rows. Words are
    // counted by their own class, not by the list items.
    return [new Set(tops).size, await chips.locator('.word').count()]
  }
  async function open(path: string) {
    const route = `/pages/module/${path}/search-input`
    await page.evaluate(hash => (location.hash = hash), route)
    // The page before shows a button of that name, too.
    await page.locator(`[data-path="${route}"]`).waitFor()
    await chips.getByLabel('展开').waitFor()
  }

  const rows = async () => (await shown())[0]
  const count = async () => (await shown())[1]

  await open('recommend')
  await expect.poll(rows).toBe(2)
  await chips.getByLabel('展开').tap()
  await expect.poll(count).toBe(40)
  await chips.getByLabel('收起').tap()
  await expect.poll(rows).toBe(2)

  await open('factoryDelivery')
  await expect.poll(rows).toBe(6)
  const kept = () => page.evaluate(() => JSON.parse(localStorage.factoryDeliverySearchHistory).length)
  await expect.poll(kept).toBe(await count())
  await chips.getByLabel('展开').tap()
  await expect.poll(rows).toBe(3)
  await chips.getByLabel('展开').tap()
  await expect.poll(count).toBe(40)
})

test('a search that begins on a tab looks everywhere again, whatever market the buyer has been to', async () => {
  const { page } = await openApp({ as: '13800000001' })
  await tab(page, 'Quellan市场').tap()
  await current(page).locator('.market .markets').getByLabel('综合市场').first().tap()
  await current(page).locator('.header').getByLabel('搜索').tap()
  // This search is bound to the market, which the later one from the tab must not take over.
  await current(page).getByText('市场内').waitFor()
  await page.goBack()
  await current(page).locator('.header').waitFor()
  await page.goBack()
  await tab(page, '分类').tap()
  await current(page).getByText('搜索好货').tap()
  await current(page).getByText('综合', { exact: true }).waitFor()
})

test('the first hits are whole at once, and keep their place when something comes above them', async () => {
  const { page, sandbox } = await openApp({ as: '13800000001' })
  await tab(page, '首页').waitFor()
  const key = 'index.getSearchActivityType'
  // The answer is held back for 3 seconds, so that what it puts above the hits comes after their
  // place has been measured.
  await sandbox.fail({ key, how: 'slow', ms: 3000, times: 1 })
  await page.evaluate(() => (location.hash = '/pages/module/recommend/search-result?words=M8'))
  const hits = current(page).locator('.found-goods')
  const top = async () => (await hits.first().boundingBox())!.y
  await hits.first().waitFor()
  const before = await top()
  // It is enough that the block is in the document, seen or not.
  await current(page).getByText('活动商品').waitFor({ state: 'attached' })
  await expect.poll(top).toBeCloseTo(before, 0)

  /** How many goods are whole once the page stands at its start. */
  const whole = async () => {
    // Goes back to the start on each try, since the page may have scrolled to keep the hits in
    // their place.
    await current(page)
      .locator('.scroller')
      .evaluate(area => area.scrollTo(0, 0))
    const { height } = page.viewportSize()!
    const boxes = await Promise.all((await hits.all()).slice(0, 5).map(hit => hit.boundingBox()))
    // A card counts if its lower edge is on the screen. At a height of 640, one that begins at 500
    // and is 160 high ends at 660 and doesn't count.
    return boxes.filter(box => box!.y + box!.height <= height).length
  }
  await expect.poll(whole).toBeGreaterThanOrEqual(3)
  await page.setViewportSize({ width: 320, height: 640 })
  await page.evaluate(() => void (document.documentElement.dataset.theme = 'big'))
  await expect.poll(whole).toBeGreaterThanOrEqual(1)
})

test('a photo is searched for in a size that goes over a slow line, turned as it was taken', async () => {
  const { page, sandbox } = await openApp({ as: '13800000001' })
  await tab(page, '首页').waitFor()
  // Only the first upload is refused as too large, so a second choice of the same photo goes
  // through.
  await sandbox.fail({ key: 'index.imagesearch', how: 'HTTP 413', times: 1 })
  // The camera lay on its side.
  const photo = await sharp({ create: { width: 3200, height: 2400, channels: 3, background: '#888' } })
    .withMetadata({ orientation: 6 })
    .jpeg()
    .toBuffer()
  async function chooseAt(button: string) {
    // The tap opens the chooser, so the wait for it has to be in place beforehand.
    const [chooser] = await Promise.all([
      page.waitForEvent('filechooser'),
      page.getByText(button, { exact: true }).tap(),
    ])
    await chooser.setFiles({ name: 'photo.jpeg', mimeType: 'image/jpeg', buffer: photo })
  }
  await current(page).getByLabel('以图搜图').tap()
  await page.getByText('从相册选择').tap()
  // The first time a question about permission comes in between, and its button opens the chooser.
  // After the refusal the album button does so directly.
  await chooseAt('允许')
  await page.getByText('上传文件过大').waitFor()
  await chooseAt('从相册选择')

  const shown = page.locator('[data-path$="image-search"] .words img')
  await shown.waitFor()
  const size = () => shown.evaluate((img: HTMLImageElement) => [img.naturalWidth, img.naturalHeight])
  // Orientation 6 turns 3200 x 2400 into 2400 x 3200, and half of that is 1200 x 1600. Without the
  // turn the sides would be the other way round.
  await expect.poll(size).toEqual([1200, 1600])
})
