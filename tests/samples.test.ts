/*
 * Tries the demo pages for signing and for scanning. The signature is drawn with the mouse, and
 * the codes come from holdCode in place of a camera.
 */
import { expect, test } from 'vitest'
import { current, openApp } from './app'
import { holdCode } from './holdCode'

test('a signature shows lying as it was written, and an empty one is refused', async () => {
  const { page } = await openApp({ as: '13800000001', at: '/#/pages/example/sign-demo' })
  await current(page).getByRole('button', { name: '签名' }).tap()
  const pad = current(page).locator('canvas')
  const { x, y, width, height } = (await pad.boundingBox())!
  const middle = { x: x + width / 2, y: y + height / 2 }
  // A click without a movement leaves no stroke, so the pad still counts as empty.
  await page.mouse.click(middle.x, middle.y)
  await current(page).getByText('确认').tap()
  await page.getByText('请先签名').waitFor()

  await page.mouse.move(middle.x, y + 20)
  await page.mouse.down()
  // The steps send moves along the way instead of a single leap to the end.
  await page.mouse.move(middle.x, y + height - 20, { steps: 5 })
  await page.mouse.up()
  await current(page).getByText('确认').tap()
  const picture = current(page).getByAltText('签名')
  await picture.waitFor()
  const shape = await picture.evaluate(async image => {
    const { naturalWidth, naturalHeight } = image as HTMLImageElement
    // The stroke ran downwards, so a picture that is wider than it is high shows the signature
    // lying.
    return naturalWidth > naturalHeight
  })
  expect(shape).toBe(true)
})

test('codes are read one after the other', async () => {
  const { page, context } = await openApp({ as: '13800000001', at: '/#/pages/example/scan-code' })
  await holdCode({ page, context }, 'M4*25')
  await current(page).getByText('scanH5').tap()
  await current(page).getByText('1-扫描成功-数据为-M4*25').waitFor()
  await current(page).getByText('开始扫码').tap()
  // The same code counts again when it is scanned a second time, and the newest entry stands
  // first.
  await expect
    .poll(() => current(page).getByRole('listitem').allTextContents())
    .toEqual(['2-扫描成功-数据为-M4*25', '1-扫描成功-数据为-M4*25'])
})
