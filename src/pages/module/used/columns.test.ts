/*
 * Tries the two rules for cards in columns at their limits.
 */
import { expect, test } from 'vitest'
import { keepsPlaces, shorterColumn } from './columns'

// A left column longer by 15 px still gets the card; at exactly 20 the right one does.
test.each([
  [[], 0],
  [[0, 0], 0],
  [[315, 300], 0],
  [[320, 300], 1],
  [[300, 900], 0],
])('with columns of %j px the next card goes to column %i', (heights, column) => {
  expect(shorterColumn(heights)).toBe(column)
})

// From [1, 2] to [3, 4] no card remains, so none has moved.
test.each([
  ['more follow', [1, 2], [1, 2, 3], true],
  ['one has gone', [1, 2, 3], [1, 3], true],
  ['one has gone and another follows', [1, 2, 3], [1, 3, 4], true],
  ['a new one comes first', [1, 2], [3, 1, 2], false],
  ['the order is another', [1, 2, 3], [2, 1, 3], false],
  ['all are others', [1, 2], [3, 4], true],
])('when %s', (_, before, after, keeps) => {
  expect(keepsPlaces(before, after)).toBe(keeps)
})
