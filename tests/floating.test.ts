/*
 * Brings a text to the height of a floating button and taps there twice: beside the button's mark
 * the tap must reach the text, on the mark it must open what the button leads to.
 */
import { expect, test } from 'vitest'
import { current, openApp } from './app'

test('a tap beside a floating button goes to what lies there, one on it to the button', async () => {
  const { page } = await openApp({ as: '13800000001' })
  const screen = current(page)
  const button = screen.locator('.floating-button', { hasText: '常购' })
  const more = screen.getByText('更多惊喜').first()
  await more.waitFor()
  // The live show takes the place of the button for a while.
  await screen.getByLabel('关闭直播小窗').tap()
  const box = async (place: typeof more) => (await place.boundingBox())!
  const middle = async (place: typeof more) => {
    const { y, height } = await box(place)
    return y + height / 2
  }
  /** What stands above it is drawn bit by bit. */
  const distance = async () => (await middle(more)) - (await middle(button))
  const scroll = (top: number) =>
    screen.locator('.scroller').evaluate((area, top) => area.scrollBy(0, top), top)
  // Scrolls by the remaining gap and measures again until the two middles are less than 2 px
  // apart. With the text at 900 and the button at 600, the first scroll is 300.
  await expect.poll(async () => (await scroll(await distance()), Math.abs(await distance()))).toBeLessThan(2)

  const { x, width } = await box(more)
  const mark = await box(button.locator('.mark'))
  // The text must reach in under the button's box, or the tap 6 px left of the mark would prove
  // nothing.
  expect(x + width).toBeGreaterThan((await box(button)).x)
  expect(mark.height).toBeGreaterThanOrEqual(44)
  await page.touchscreen.tap(mark.x - 6, await middle(button))
  await screen.locator('.nav-bar', { hasText: '限时' }).waitFor()
  await page.goBack()
  await more.waitFor()
  await page.touchscreen.tap(mark.x + mark.width / 2, await middle(button))
  await screen.getByText('常购店铺').first().waitFor()
})
