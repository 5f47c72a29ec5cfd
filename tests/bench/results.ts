import type { OpenPhone } from './phone'

export interface Row {
  what: string
  measured: string
  goal: string
}

/** What a file of the bench gives: it opens phones and tells what it has measured on them. */
export type Measure = (openPhone: OpenPhone) => Promise<Row[]>

export const milliseconds = (value: number) => `${Math.round(value)} ms`

export const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]

/** In the page: marks the moment at which something has been painted. */
const markWhenSeen = (selector: string) => `{
  const watch = () => {
    if (!document.querySelector('${selector}')) return requestAnimationFrame(watch)
    // The next thing that the browser does after this frame, whatever else is waiting.
    scheduler.postTask(() => performance.mark('seen'), { priority: 'user-blocking' })
  }
  requestAnimationFrame(watch)
}`

/** From the request for a page until something on it can be seen, as the page's own clock tells; the middle of 11. */
export async function timeToSee(
  openPhone: OpenPhone,
  selector: string,
  start: { url?: string; at?: string; signedIn?: boolean },
) {
  const times = []
  for (let round = 0; round < 11; round++) {
    const { run, until, close } = await openPhone({ ...start, script: markWhenSeen(selector) })
    await until(() => performance.getEntriesByName('seen').length > 0)
    times.push(await run(() => performance.getEntriesByName('seen')[0].startTime))
    await close()
  }
  return median(times)
}

/** In the page: scrolls on, as fast as a list is flung, until so many things of a class are there. */
export async function scrollThrough(className: string, count: number) {
  const scroller = document.querySelector('.page:not(.covered) .scroller')!
  // Counts by itself: to search the page in every frame would take more than the scrolling.
  const shown = document.getElementsByClassName(className)
  let latest = { length: 0, moment: 0 }
  while (shown.length < count) {
    const moment = performance.now()
    if (shown.length > latest.length) latest = { length: shown.length, moment }
    else if (moment - latest.moment > 60_000) {
      const end = scroller.querySelector('.load-more')?.textContent
      throw new Error(`The list stops at ${shown.length} of ${count} rows and says "${end}".`)
    }
    scroller.scrollTop += 120
    await new Promise(requestAnimationFrame)
  }
}
