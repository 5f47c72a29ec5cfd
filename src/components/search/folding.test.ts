/*
 * Feeds the folds left edges worked out by hand, so no page is drawn. Three words a row put the
 * row starts at 0, 3, 6 and so on.
 */
import { expect, test } from 'vitest'
import { rowStarts, toSixRows, toSixWholeRows, toThreeRows, toThreeWholeRows, toTwoRows } from './folding'

/** The words of so many rows, three in each. */
const starting = (rows: number) =>
  rowStarts(Array.from({ length: rows * 3 }, (_, place) => 12 + (place % 3) * 90))

// With 3 rows the third begins at 6, which leaves 5; with 8 the seventh begins at 18, which leaves
// 16.
test.each([
  [2, undefined, undefined, undefined],
  [3, 5, undefined, undefined],
  [4, 5, 8, undefined],
  [6, 5, 8, undefined],
  [8, 5, 8, 16],
])('of %i rows some words make room for a button', (rows, two, three, six) => {
  const starts = starting(rows)
  expect([toTwoRows(starts), toThreeRows(starts), toSixRows(starts)]).toEqual([two, three, six])
})

test.each([
  [3, undefined, undefined],
  [6, 9, undefined],
  [7, 9, 18],
])('of %i rows those that stay lose no word', (rows, three, six) => {
  const starts = starting(rows)
  expect([toThreeWholeRows(starts), toSixWholeRows(starts)]).toEqual([three, six])
})

test('of long words that fill a row each one stays', () => {
  // The starts are 0, 1, 2, 3: the third row's 2, less one.
  expect(toTwoRows(rowStarts([12, 12, 12, 12]))).toBe(1)
})
