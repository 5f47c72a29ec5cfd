/*
 * Checks `useCountDown` under fake timers, in a small app that is given a page with no more than
 * `shown` and a set of show hooks. A test hides the page by setting `shown`, and has to call the
 * hooks itself when it shows the page again. The last test splits a time into parts.
 */
import { createApp } from 'vue'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { pageKey, type Page } from '@/shell'
import { clockParts, timeParts } from './timeParts'
import { useCountDown } from './useCountDown'

beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

/** A count-down on a page that can be shown and hidden. */
function countDown(onEnd = () => {}) {
  const page = { shown: true, hooks: { show: new Set<() => void>() } } as Page
  let result!: ReturnType<typeof useCountDown>
  const app = createApp({
    setup() {
      result = useCountDown({ onEnd })
      return () => null
    },
  })
  app.provide(pageKey, page).mount(document.createElement('div'))
  return { ...result, page, unmount: () => app.unmount() }
}

test('reads every second once and ends at zero', () => {
  const onEnd = vi.fn<() => void>()
  const { left, start } = countDown(onEnd)
  start(2500)
  const readings = Array.from({ length: 5 }, () => {
    const reading = left.value
    vi.advanceTimersByTime(600)
    return reading
  })
  // Read at 0, 600, 1200, 1800 and 2400 ms, while `left` changes at 500, 1500 and 2500: it is
  // rounded up, and the first wait is only the odd 500.
  expect(readings).toEqual([3000, 2000, 2000, 1000, 1000])
  expect(left.value).toBe(0)
  expect(onEnd).toHaveBeenCalledOnce()
})

test('is right again as soon as a phone wakes up', () => {
  const { left, start } = countDown()
  start(60000)
  vi.setSystemTime(Date.now() + 45300)
  vi.advanceTimersToNextTimer()
  expect(left.value).toBe(14000)
})

test('grows by no clock that is put back', () => {
  const { left, start } = countDown()
  start(60000)
  vi.setSystemTime(Date.now() - 3_600_000)
  vi.advanceTimersToNextTimer()
  // `end` is pulled back to the new now plus the 60000 last shown; otherwise an hour would be
  // added.
  expect(left.value).toBe(60000)
})

test('ends with its component', () => {
  const onEnd = vi.fn<() => void>()
  const { start, unmount } = countDown(onEnd)
  start(1000)
  unmount()
  vi.advanceTimersByTime(5000)
  expect(onEnd).not.toHaveBeenCalled()
  expect(vi.getTimerCount()).toBe(0)
})

test('rests while its page is out of sight', () => {
  const onEnd = vi.fn<() => void>()
  const { left, start, page } = countDown(onEnd)
  start(60000)
  page.shown = false
  vi.advanceTimersByTime(20000)
  // The timer that was pending when the page was hidden has fired, but neither read the clock nor
  // set another.
  expect(vi.getTimerCount()).toBe(0)
  page.shown = true
  page.hooks.show.forEach(hook => hook())
  expect(left.value).toBe(40000)
  vi.advanceTimersByTime(1000)
  expect(left.value).toBe(39000)

  start(500)
  page.shown = false
  vi.advanceTimersByTime(1000)
  expect(onEnd).not.toHaveBeenCalled()
  page.shown = true
  page.hooks.show.forEach(hook => hook())
  // The time ran out unseen. `left` still held 1000, so the hook reads once more and ends it.
  expect(onEnd).toHaveBeenCalledOnce()
})

test('splits a remaining time', () => {
  const milliseconds = ((25 * 60 + 1) * 60 + 7) * 1000 + 40
  expect(timeParts(milliseconds)).toEqual({ days: 1, hours: 1, minutes: 1, seconds: 7, milliseconds: 40 })
  expect(clockParts(milliseconds)).toEqual(['25', '01', '07'])
})
