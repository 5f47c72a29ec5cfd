/*
 * Saves the poster of an invitation through the app, decodes the QR code in the downloaded picture
 * and compares it with the text of the code element on the page.
 */
import decodeQR from 'qr/decode.js'
import sharp from 'sharp'
import { expect, test } from 'vitest'
import { current, openApp } from './app'

test('the poster of an invitation is saved as a picture whose code can be scanned', async () => {
  const { page } = await openApp({ as: '13800000001', at: '/#/pages/module/newuser/share' })
  await current(page).getByText('保存图片').tap()
  const code = await current(page).locator('.code').textContent()
  // The wait begins before the tap, so that a quick download isn't missed.
  const [download] = await Promise.all([
    page.waitForEvent('download'),
    page.getByText('确定', { exact: true }).tap(),
  ])
  await page.getByText('下载成功,请前往相册查看').waitFor()

  const picture = sharp(await download.path())
    .ensureAlpha()
    .raw()
  const { data, info } = await picture.toBuffer({ resolveWithObject: true })
  expect(decodeQR({ ...info, data: new Uint8Array(data) })).toBe(code)
})
