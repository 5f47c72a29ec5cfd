import { expect, test } from 'vitest'
import { dealOut } from './columns'

test.each([
  [0, 2, [[], []]],
  [3, 2, [[0, 2], [1]]],
  [7, 4, [[0, 4], [1, 5], [2, 6], [3]]],
])('%i cards in %i columns', (cards, count, columns) => {
  expect(dealOut([...Array(cards).keys()], count)).toEqual(columns)
})
