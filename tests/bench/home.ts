/*
 * Measures how soon the home page shows its first goods and how evenly it scrolls, and returns the
 * results as rows. An almost empty page gives the yardstick: the goal for the first goods is one
 * and a half times its time, plus the time for answers. That last part comes from the scrolling
 * runs, which note it before they start to scroll.
 */
import type { Browser } from 'playwright-core'
import { startSandbox } from '../../sandbox'
import { buildPage } from '../build'
import { milliseconds, openUnwatched, timeToSee, type Row } from './phone'

const card = 'goods-card'
const wantedCards = 1000

/** The page that every buyer sees first. */
export async function measureHome(browser: Browser, url: string, token: string): Promise<Row[]> {
  const empty = await timeToEmptyPage(browser)
  const goods = await timeToSee(browser, url, '.goods-tile', token)
  const runs = []
  for (let round = 0; round < 3; round++) runs.push(await scrollThroughGoods(browser, url, token))
  // Sorted by longest frame, the second of three is the middle one: of 40, 90 and 60 ms it is the
  // run with 60. Its answers and slow frames are taken along, so all three figures belong to one
  // run.
  const { answers, longest, slow } = runs.toSorted((a, b) => a.longest - b.longest)[1]
  return [
    { what: 'Time to an empty page of the same libraries', measured: milliseconds(empty), goal: '' },
    {
      what: 'Time to the first goods of the home page',
      measured: milliseconds(goods),
      goal: `${milliseconds(1.5 * empty)}, and ${milliseconds(answers)} for the answers`,
    },
    {
      what: `Longest frame while ${wantedCards} goods are scrolled through, middle of three runs`,
      measured: `${milliseconds(longest)} (${slow} above 50 ms)`,
      goal: '50 ms',
    },
  ]
}

async function timeToEmptyPage(browser: Browser) {
  const server = await startSandbox({ serve: buildPage('tests/bench/empty') })
  const time = await timeToSee(browser, server.url, '#shown')
  await server.close()
  return time
}

async function scrollThroughGoods(browser: Browser, url: string, token: string) {
  const { run, until, close } = await openUnwatched(browser, url, { token })
  await until(() => document.getElementsByClassName('goods-card').length > 0)
  const answers = await run(() => {
    // Calls run side by side, so their spans are joined before they are added up.
    const calls = performance.getEntriesByType('resource').filter(({ name }) => name.includes('/api/'))
    let end = 0
    // Relies on the entries coming in order of their start. Calls from 0 to 100 and from 50 to 120
    // give 100 + 20 = 120, not 170; one from 20 to 80 after the first would add 0.
    return calls.reduce((sum, { startTime, duration }) => {
      const begin = Math.max(startTime, end)
      end = Math.max(end, startTime + duration)
      return sum + Math.max(0, end - begin)
    }, 0)
  })
  // Runs in the page, where this file's constants don't exist, so the class and the count are
  // handed over as arguments.
  const frames = await run(
    async (name, count) => {
      const nextFrame = () => new Promise<number>(resolve => requestAnimationFrame(resolve))
      const scroller = document.querySelector('.page:not(.covered) .scroller')!
      // Counts by itself: to search the page in every frame would take more than the scrolling.
      const cards = document.getElementsByClassName(name)
      const times: number[] = []
      let last = await nextFrame()
      while (cards.length < count) {
        scroller.scrollTop += 60
        const now = await nextFrame()
        // The gap between two frames, waiting included, so even an idle page shows its normal
        // frame interval here.
        times.push(now - last)
        last = now
      }
      return times
    },
    card,
    wantedCards,
  )
  await close()
  return { answers, longest: Math.max(...frames), slow: frames.filter(time => time > 50).length }
}
