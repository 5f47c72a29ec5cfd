/*
 * With 900 wide content in 400 there are 500 to scroll, so 250 gives half of 20; no room gives 0.
 */
import { expect, test } from 'vitest'
import { indicatorOffset } from './indicatorOffset'

test.each([
  ['at the start', 0, 900, 0],
  ['half way', 250, 900, 10],
  ['at the end', 500, 900, 20],
  ['of a row that fits', 0, 400, 0],
])('the mark %s', (_, scrollLeft, scrollWidth, expected) => {
  expect(indicatorOffset({ scrollLeft, scrollWidth, clientWidth: 400 })).toBe(expected)
})
