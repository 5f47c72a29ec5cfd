/*
 * Checks how `dealOut` spreads cards over columns and how `cutUp` cuts a list into parts, reusing
 * old ones.
 */
import { expect, test } from 'vitest'
import { cutUp, dealOut } from './columns'

test.each([
  [0, 2, [[], []]],
  [3, 2, [[0, 2], [1]]],
  [7, 4, [[0, 4], [1, 5], [2, 6], [3]]],
])('%i cards in %i columns', (cards, count, columns) => {
  expect(dealOut([...Array(cards).keys()], count)).toEqual(columns)
})

// For 7 cards and a first part of 2, the parts end before 2, 6 and 10, and the last is cut off at
// 7.
test.each([
  [0, 2, []],
  [1, 2, [[0]]],
  [7, 2, [[0, 1], [2, 3, 4, 5], [6]]],
  [
    8,
    4,
    [
      [0, 1, 2, 3],
      [4, 5, 6, 7],
    ],
  ],
])('%i cards in parts of 4, the first of %i', (cards, first, parts) => {
  expect(cutUp([...Array(cards).keys()], 4, first)).toEqual(parts)
})

test('a list that grows keeps its full parts', () => {
  const before = cutUp(['a', 'b', 'c', 'd'], 2, 1)
  const after = cutUp(['a', 'b', 'c', 'd', 'e', 'f'], 2, 1, before)
  expect(after).toEqual([['a'], ['b', 'c'], ['d', 'e'], ['f']])
  // `toBe` asks for the same object, which `toEqual` above would not notice.
  expect(after[1]).toBe(before[1])
  expect(cutUp(['a', 'x'], 2, 1, after)).toEqual([['a'], ['x']])
})
