import { expect, test } from 'vitest'
import { current, openApp } from './app'

test('a head sticks without a jump, and the list below it starts again in its place', async () => {
  const { page } = await openApp({ as: '13800000001', at: '/#/pages/example/index' })
  await page.setViewportSize({ width: 320, height: 568 })
  await page.evaluate(() => void (document.documentElement.dataset.theme = 'big'))
  const screen = current(page)
  const box = async (part: string) => (await screen.locator(part).first().boundingBox())!
  const endOf = async (part: string) => {
    const { y, height } = await box(part)
    return y + height
  }
  const scroll = (top: number) =>
    screen.locator('.scroller').evaluate((area, top) => area.scrollBy(0, top), top)

  const [head, list] = ['.sticky-section > .head', '.sticky-section .shops']
  const navEnd = await endOf('.nav-bar')
  await scroll((await box(head)).y - navEnd - 30)
  const before = (await box(list)).y
  await scroll(200)
  expect((await box(head)).y).toBeCloseTo(navEnd, 0)
  expect((await box(list)).y).toBeCloseTo(before - 200, 0)

  await screen.locator('.sort-bar').getByText('销量').tap()
  await expect.poll(async () => (await box(list)).y).toBeGreaterThan(await endOf(head))
  expect((await box(head)).y).toBeCloseTo(navEnd, 0)

  await screen.locator('.sort-bar').getByText('分类').tap()
  expect((await box('.drop-down')).y).toBeCloseTo(await endOf('.sort-bar'), 0)
})
