import { mkdirSync, rmSync } from 'node:fs'
import type { Screen } from './screen'

/** Where `npm run tour` leaves what it has seen. */
const folder = process.env.npm_lifecycle_event === 'tour' && 'pictures'

if (folder) {
  rmSync(folder, { recursive: true, force: true })
  mkdirSync(folder)
}

/** The tallest part of a long page that is shown. */
const tallest = 2400

export async function takePicture(
  { page, settle }: { page: Screen; settle: () => Promise<unknown> },
  name: string,
) {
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
