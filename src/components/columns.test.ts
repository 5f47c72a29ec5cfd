/*
 * Checks the dealing of cards to columns in turn, and the cutting of a list into parts that
 * outlive its growth.
 */
import { expect, test } from 'vitest'
import { cutUp, dealOut } from './columns'

// Card 4 of 7 returns to the first of 4 columns, since 4 % 4 is 0.
test.each([
  [0, 2, [[], []]],
  [3, 2, [[0, 2], [1]]],
  [7, 4, [[0, 4], [1, 5], [2, 6], [3]]],
])('%i cards in %i columns', (cards, count, columns) => {
  expect(dealOut([...Array(cards).keys()], count)).toEqual(columns)
})

test('a list that grows keeps its full parts', () => {
  const before = cutUp(['a', 'b', 'c'], 2)
  const after = cutUp(['a', 'b', 'c', 'd', 'e'], 2, before)
  expect(after).toEqual([['a', 'b'], ['c', 'd'], ['e']])
  // The very same array, not just an equal one.
  expect(after[0]).toBe(before[0])
  expect(cutUp(['x', 'b'], 2, after)).toEqual([['x', 'b']])
})
