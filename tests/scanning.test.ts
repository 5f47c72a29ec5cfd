import { test } from 'vitest'
import { drawQrCode } from '../src/util/qrCode'
import { current, openApp } from './app'

test('a code before the camera is read where the browser has no reader of its own', async () => {
  const { page, context } = await openApp({ as: '13800000001' })
  await context.grantPermissions(['camera'])
  await page.evaluate(({ width, path }) => {
    Reflect.deleteProperty(window, 'BarcodeDetector')
    const canvas = Object.assign(document.createElement('canvas'), { width: 480, height: 640 })
    const picture = canvas.getContext('2d')!
    picture.translate(90, 170)
    picture.scale(300 / width, 300 / width)
    const draw = () => {
      picture.fillStyle = '#eee'
      picture.fillRect(-width, -width, 3 * width, 3 * width)
      picture.fillStyle = '#333'
      picture.fill(new Path2D(path))
      requestAnimationFrame(draw)
    }
    draw()
    navigator.mediaDevices.getUserMedia = async () => canvas.captureStream()
  }, drawQrCode('PNO-20270102-7'))
  const signing = page.waitForRequest(request => request.url().includes('PNO-20270102-7'))
  await current(page).getByLabel('扫包裹码').tap()
  await signing
})
