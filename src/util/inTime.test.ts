/*
 * Checks that inTime turns a failure or a delay into undefined, and that askedAhead keeps its
 * answer.
 */
import { expect, test, vi } from 'vitest'
import { askedAhead, inTime } from './inTime'

test('an answer that only helps holds up nobody', async () => {
  expect(await inTime(Promise.resolve(7))).toBe(7)
  expect(await inTime(Promise.reject(new Error()))).toBeUndefined()
  expect(await inTime(new Promise(() => {}), 1)).toBeUndefined()
})

test('what has been asked for ahead is asked for again only if that failed', async () => {
  const ask = vi
    .fn<(tells?: 'never') => Promise<number>>()
    .mockResolvedValue(7)
    .mockRejectedValueOnce(new Error())
  const answer = askedAhead(ask)
  await Promise.resolve()
  expect(ask.mock.calls).toEqual([['never']])
  // The first call finds the failure and asks again, now without 'never'; the second shares that
  // new answer, so two calls in all.
  expect([await answer(), await answer()]).toEqual([7, 7])
  expect(ask.mock.calls).toEqual([['never'], []])
})
