/*
 * Opens the sheet eleven times on one page of samples and returns two medians: the time from the
 * answer until the sheet is painted, and the time that a tap in it takes. A whole round runs
 * inside the page, so no messages between the bench and the browser are timed. It closes the sheet
 * at its end, because the next round takes whatever row it finds for its own.
 */
import type { Browser } from 'playwright-core'
import { findEntry } from '../../src/api'
import { median, milliseconds, openUnwatched, type Row } from './phone'

/** Opens the sheet of a goods with sixty specifications, and takes some of them. */
export async function measureSheet(browser: Browser, url: string, token: string): Promise<Row[]> {
  const { run, until, close } = await openUnwatched(browser, `${url}/#/pages/example/index`, { token })
  await until(() => document.querySelector('.sheet-samples') !== null)
  const times = []
  for (let round = 0; round < 11; round++) times.push(await run(useSheet, findEntry('bill.detail')!.url))
  await close()
  return [
    {
      what: 'Sheet of 60 specifications, from its answer until it is seen, median',
      measured: milliseconds(median(times.map(({ open }) => open))),
      goal: '100 ms',
    },
    {
      what: 'A tap in it, median',
      measured: milliseconds(median(times.flatMap(({ taps }) => taps))),
      goal: '50 ms',
    },
  ]
}

/** Runs in the page. */
async function useSheet(call: string) {
  const painted = () => new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))
  const isThere = (selector: string) => document.querySelector(selector) !== null
  const touch = (element: Element) => {
    const { x: clientX, y: clientY } = element.getBoundingClientRect()
    element.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true, clientX, clientY }))
  }

  const name = [...document.querySelectorAll('.sheet-samples .van-cell')].find(
    cell => cell.textContent.trim() === '六十种规格',
  )!
  touch(name)
  while (!isThere('.sku-row')) await painted()
  await painted()
  const seen = performance.now()
  // Earlier rounds may have left entries for the same call, so the last one counts.
  const answer = performance.getEntriesByType('resource').findLast(entry => entry.name.includes(call))
  // Both are on the page's clock: an answer complete at 5200 and rows painted by 5290 give 90 ms.
  const open = seen - (answer as PerformanceResourceTiming).responseEnd

  const taps: number[] = []
  // At most ten rows are tapped, so eleven rounds give up to 110 times.
  for (const more of [...document.querySelectorAll('.sku-row [aria-label^="增加"]')].slice(0, 10)) {
    const start = performance.now()
    touch(more)
    await painted()
    taps.push(performance.now() - start)
  }
  touch(document.querySelector('.van-popup__close-icon')!)
  while (isThere('.sku-row')) await painted()
  return { open, taps }
}
