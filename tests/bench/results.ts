import type { RunningSandbox } from '../../sandbox'
import type { OpenPhone } from './phone'

/** What a file of the bench does: it measures something on slow phones, and tells each figure when it has it. */
export type Measure = (tools: {
  openPhone: OpenPhone
  sandbox: RunningSandbox
  /** Prints a figure beside the most that it should be. Both are milliseconds unless they are texts. */
  tell: typeof tell
}) => Promise<unknown>

export function tell(what: string, goal: number | string, measured: number | string) {
  const text = (value: number | string) => (typeof value === 'number' ? `${Math.round(value)} ms` : value)
  const isAbove = typeof goal === 'number' && Number(measured) > goal
  console.log(`${isAbove ? '!' : ' '} ${text(measured).padStart(9)}  ${text(goal).padStart(8)}  ${what}`)
}

export const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]

/** The middle of what several rounds measure, one after the other. */
export async function middleOf(rounds: number, measure: (round: number) => Promise<number>) {
  const values: number[] = []
  for (let round = 0; round < rounds; round++) values.push(await measure(round))
  return median(values)
}

/**
 * In the page: marks the moment at which something has been painted, with how long the app has waited for answers. Until
 * then it asks for no frames: the browser would draw them in the app's time.
 */
export const markWhenSeen = (selector: string) => `{
  const mark = () => {
    // To add up the waits takes a while.
    const startTime = performance.now()
    performance.mark('seen', { startTime, detail: buyer.waited('/api/') })
  }
  const watcher = new MutationObserver(() => {
    if (!document.querySelector('${selector}')) return
    watcher.disconnect()
    // The next thing that the browser does after this frame, whatever else is waiting.
    requestAnimationFrame(() => scheduler.postTask(mark, { priority: 'user-blocking' }))
  })
  watcher.observe(document, { childList: true, subtree: true })
}`

/** Milliseconds from the request for a page until something on it can be seen, as the page's own clock tells. */
export async function timeToSee(openPhone: OpenPhone, selector: string, start: Parameters<OpenPhone>[0]) {
  const { run, until, close } = await openPhone({
    ...start,
    script: `${start?.script ?? ''}\n${markWhenSeen(selector)}`,
  })
  await until(() => performance.getEntriesByName('seen').length > 0)
  const time = await run(() => performance.getEntriesByName('seen')[0].startTime)
  await close()
  return time
}

/** In the page: how long it took until then, less the wait for answers. */
export function readMark() {
  const [{ startTime, detail }] = performance.getEntriesByName('seen') as PerformanceMark[]
  return startTime - detail
}
