/*
 * Drives joined and useJoined with a clock moved by hand, to see how many steps come of many
 * requests.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { joined, useJoined } from './joined'

beforeEach(() => {
  // performance.now has to move along with the timers, as joined reckons its pause by it.
  vi.useFakeTimers()
  return () => void vi.useRealTimers()
})

test('a step is done once for all who ask for it meanwhile, and again after the pause', () => {
  const step = vi.fn()
  const soon = joined(step, 200, 30_000)
  const ask = (wait: number, times: number) => {
    soon()
    soon()
    vi.advanceTimersByTime(wait)
    expect(step).toHaveBeenCalledTimes(times)
  }
  ask(199, 0)
  ask(1, 1)
  // The pause outweighs the 200 here: the wait is 30,000, so 29,999 is one short.
  ask(29_999, 1)
  ask(1, 2)
  vi.advanceTimersByTime(60_000)
  ask(200, 3)
  soon()
  soon.cancel()
  vi.advanceTimersByTime(60_000)
  expect(step).toHaveBeenCalledTimes(3)
})

test('nothing is done for a component that has gone, whether it was asked for before or after', () => {
  const step = vi.fn()
  const component = effectScope()
  const soon = component.run(() => useJoined(step, 200))!
  soon()
  vi.advanceTimersByTime(200)
  expect(step).toHaveBeenCalledOnce()
  soon()
  // The timer still fires, but the step is skipped as the scope is no longer active.
  component.stop()
  vi.advanceTimersByTime(200)
  soon()
  vi.advanceTimersByTime(200)
  expect(step).toHaveBeenCalledOnce()
})
