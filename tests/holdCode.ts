/*
 * Puts a canvas that shows a QR code in the place of the camera. It changes only the document that
 * is open, so it has to be called after the page has loaded and before the camera is asked for.
 */
import type { BrowserContext, Page } from 'playwright-core'
import { drawQrCode } from '../src/util/qrCode'

/** Holds a QR code before the camera of a phone whose browser has no reader of its own. */
export async function holdCode({ page, context }: { page: Page; context: BrowserContext }, text: string) {
  await context.grantPermissions(['camera'])
  await page.evaluate(({ width, path }) => {
    Reflect.deleteProperty(window, 'BarcodeDetector')
    const canvas = Object.assign(document.createElement('canvas'), { width: 480, height: 640 })
    const picture = canvas.getContext('2d')!
    // Centres the code: 90 + 300 + 90 make the width of 480, 170 + 300 + 170 the height of 640.
    picture.translate(90, 170)
    picture.scale(300 / width, 300 / width)
    const draw = () => {
      picture.fillStyle = '#eee'
      // Reaches 300 px beyond the code on all sides, which covers the margins of 90 and 170.
      picture.fillRect(-width, -width, 3 * width, 3 * width)
      picture.fillStyle = '#333'
      picture.fill(new Path2D(path))
      // A captured stream gets a new frame only when the canvas is painted, so the drawing never
      // stops.
      requestAnimationFrame(draw)
    }
    draw()
    navigator.mediaDevices.getUserMedia = async () => canvas.captureStream()
  }, drawQrCode(text))
}
