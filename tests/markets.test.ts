/*
 * Checks how long screens behave while they scroll: bars that stick, taps that lead to a section,
 * and a list that is filled anew. The finer measurements run inside the page, frame by frame,
 * since a jump or a wrong mark may last for a moment that calls from outside would miss.
 */
import { expect, test } from 'vitest'
import { current, openApp } from './app'

const collection = '/#/pages/module/activity/collection'
/**
 * Width and height in px, with the theme that the test sets on the document for that size.
 */
const phones = [
  [320, 568, 'primary'],
  [360, 780, 'big'],
  [430, 932, 'big'],
] as const

test.each([
  ['a market', `${collection}/compositeMarket?activityId=601`],
  ['a street', `${collection}/street/index?comprehensiveId=601&streetId=6011&streetName=A&categoryId=0`],
])('the bars of %s stick without a jump, at every width', async (_, at) => {
  const { page } = await openApp({ as: '13800000001', at })
  const screen = current(page)
  // nth counts from 0, so this waits for the fourth card.
  await screen.locator('.goods-card').nth(3).waitFor()
  for (const [width, height, theme] of phones) {
    await page.setViewportSize({ width, height })
    const jumps = await screen.locator('.scroller').evaluate(async (area, theme) => {
      document.documentElement.dataset.theme = theme
      area.scrollTop = 0
      const first = area.querySelector('.goods-card')!
      const found = []
      let before = first.getBoundingClientRect().top
      // Goes on until the first card has reached the upper edge of the viewport.
      while (before > 0) {
        area.scrollTop += 17
        await new Promise(requestAnimationFrame)
        const top = first.getBoundingClientRect().top
        // A scroll by 17 px must lift the card by 17 px, give or take one. If a bar lost 40 px of
        // its height on sticking, the card would rise by 57 and be noted together with the scroll
        // position.
        if (Math.abs(before - top - 17) > 1) found.push([area.scrollTop, before - top])
        before = top
      }
      return found
    }, theme)
    expect(jumps, `${width} px, ${theme}`).toEqual([])
  }
})

test('a tap on a street or a letter lands on it, and marks it all the way', async () => {
  const { page } = await openApp({ as: '13800000001', at: `${collection}/compositeMarket?activityId=601` })
  const screen = current(page)
  // The bar has a button with the same text, so the last match is taken for the one further down.
  const street = screen.getByRole('button', { name: '标准件一条街' }).last()
  await street.waitFor()
  await screen.locator('.scroller').evaluate(area => area.scrollTo(0, 700))

  /** Everything that is marked until the scroll has ended. */
  const marksAfter = (bar: string, text: string) =>
    screen.locator(bar).evaluate(async (bar, text) => {
      const marks = new Set<string>()
      const option = [...bar.querySelectorAll('button')].find(
        ({ textContent }) => textContent.trim() === text,
      )!
      option.click()
      // 90 frames are about 1.5 seconds at 60 frames a second, and only marks within that time are
      // seen.
      for (let frame = 0; frame < 90; frame++) {
        await new Promise(requestAnimationFrame)
        // The set gathers every mark that is seen, so a single entry at the end means that no
        // neighbour was marked on the way.
        marks.add(bar.querySelector('.chosen')!.textContent.trim())
      }
      return [...marks]
    }, text)
  const bar = screen.locator('.sticky-bar')
  expect(await marksAfter('.sticky-bar', '标准件一条街')).toEqual(['标准件一条街'])
  const end = (await bar.boundingBox())!
  const { y } = (await street.boundingBox())!
  // The street must come to lie just below the bar: if that ends at 90, y has to be between 90 and
  // 120.
  expect(y - end.y - end.height).toBeGreaterThan(0)
  expect(y - end.y - end.height).toBeLessThan(30)

  await screen.locator('.scroller').evaluate(area => area.scrollTo(0, 0))
  await screen.getByText('更多品牌').tap()
  await current(page).getByText('全部品牌').waitFor()
  expect(await marksAfter('[aria-label="首字母"]', 'S')).toEqual(['S'])
})

test('a category leads to its section, however early it is tapped', async () => {
  const { page } = await openApp({ as: '13800000001', at: '/#/pages/module/classify/classify' })
  const tree = current(page).locator('.tree')
  await tree.getByText('场景选购').waitFor()
  await tree.evaluate(async tree => {
    // The second category is tapped one frame after the first, when the way to the first may still
    // be under way. The later tap has to win.
    for (const text of ['场景选购', '过冬备货']) {
      const button = [...tree.querySelectorAll('button')].find(
        ({ textContent }) => textContent.trim() === text,
      )!
      // Where a thumb would hit: two taps on the same place would count as one.
      const { x: clientX, y: clientY } = button.getBoundingClientRect()
      button.dispatchEvent(new MouseEvent('click', { bubbles: true, clientX, clientY }))
      await new Promise(requestAnimationFrame)
    }
  })
  const topOf = async (part: string) => (await tree.locator(part).boundingBox())!.y
  const distance = async () => (await topOf('section:last-child > h2')) - (await topOf('.category-sections'))
  // Waits until the heading of the last section has come up to the top of the area that holds the
  // sections.
  await expect.poll(distance).toBeLessThan(1)
  await tree.locator('.strip .chosen', { hasText: '过冬备货' }).waitFor()
})

test('the used goods of the whole market come back with the categories above them', async () => {
  const { page } = await openApp({ as: '13800000001', at: '/#/pages/module/usedHome/index' })
  const screen = current(page)
  const goods = screen.locator('.goods-card').first()
  // The second way starts where the first one ended, so their order matters.
  for (const way of [
    ['金华市', '推荐'],
    ['我的', '闲置'],
  ]) {
    await goods.waitFor()
    // Somebody looks at them. From then on they would keep their place if anything came above them.
    await page.evaluate(() => new Promise(resolve => setTimeout(resolve, 700)))
    for (const text of way) await screen.getByRole('button', { name: text, exact: true }).tap()
    await goods.waitFor()
    const scrollTop = await screen.locator('.scroller').evaluate(async area => {
      // Gives the browser five frames in which a shift could show before the position is read.
      for (let frame = 0; frame < 5; frame++) await new Promise(requestAnimationFrame)
      return area.scrollTop
    })
    // The way stands on both sides only so that a failure names it.
    expect({ way, scrollTop }).toEqual({ way, scrollTop: 0 })
  }
})
