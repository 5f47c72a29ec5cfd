/*
 * Checks `useCountDown` in bare effect scopes under fake timers, without mounting a component.
 * Moving the fake clock stands for time passing, and stopping the scope for a component that goes
 * away.
 */
import { effectScope } from 'vue'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { timeParts, useCountDown } from './useCountDown'

beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

test('reads every second once and ends at zero', () => {
  const onEnd = vi.fn<() => void>()
  const { left, start } = effectScope().run(() => useCountDown({ onEnd }))!
  start(2500)
  const readings = Array.from({ length: 5 }, () => {
    const reading = left.value
    vi.advanceTimersByTime(600)
    return reading
  })
  expect(readings).toEqual([3000, 2000, 2000, 1000, 1000])
  expect(left.value).toBe(0)
  expect(onEnd).toHaveBeenCalledOnce()
})

test('is right again as soon as a phone wakes up', () => {
  const { left, start } = effectScope().run(() => useCountDown())!
  start(60000)
  vi.setSystemTime(Date.now() + 45300)
  vi.advanceTimersToNextTimer()
  // 45300 ms of sleep and the 1000 until the pending timer leave 13700 of 60000, which is rounded
  // up to whole seconds.
  expect(left.value).toBe(14000)
})

test('ends with its component', () => {
  const onEnd = vi.fn<() => void>()
  const scope = effectScope()
  const { start } = scope.run(() => useCountDown({ onEnd }))!
  start(1000)
  // Stopping the scope runs its dispose hooks, which clear the timer; `onEnd` belongs to a time
  // that ran out, not to one broken off.
  scope.stop()
  vi.advanceTimersByTime(5000)
  expect(onEnd).not.toHaveBeenCalled()
  expect(vi.getTimerCount()).toBe(0)
})

test('splits a remaining time', () => {
  const milliseconds = ((25 * 60 + 1) * 60 + 7) * 1000 + 40
  expect(timeParts(milliseconds)).toEqual({ days: 1, hours: 1, minutes: 1, seconds: 7, milliseconds: 40 })
})
