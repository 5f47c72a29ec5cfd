import { rmSync } from 'node:fs'
import type { Phone } from './phone'

/** Where `npm run tour` leaves what it has seen. */
const folder = process.env.npm_lifecycle_event === 'tour' && 'pictures'

if (folder) rmSync(folder, { recursive: true, force: true })

/** The tallest part of a long page that is shown. */
const tallest = 2400

export async function takePicture({ page, settle }: Phone, name: string) {
  if (!folder) return
  const { width, height } = page.viewportSize()!
  const below = await page.evaluate(() => {
    const { scrollHeight, clientHeight } = document.querySelector('.page:not(.covered) .scroller')!
    return scrollHeight - clientHeight
  })
  await page.setViewportSize({ width, height: Math.min(height + below, tallest) })
  await settle()
  const file = name.replaceAll('/', '.').replace(/^\./, '')
  await page.screenshot({ path: `${folder}/${file}.png`, scale: 'css' })
  await page.setViewportSize({ width, height })
}
