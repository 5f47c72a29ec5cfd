/*
 * Checks drags from the first place, 20 from both edges.
 */
import { expect, test } from 'vitest'
import { firstPlace, movedPlace } from './floatPlace'

const phone = { width: 390, height: 844 }

// The upper left limits are 390 - 112 - 20 = 258 and 844 - 192 - 20 = 632.
test.each([
  ['to the left', { x: -5, y: 0 }, { right: 25, bottom: 20 }],
  ['up', { x: 0, y: -100 }, { right: 20, bottom: 120 }],
  ['beyond the lower right corner', { x: 50, y: 50 }, { right: 20, bottom: 20 }],
  ['beyond the upper left corner', { x: -900, y: -900 }, { right: 258, bottom: 632 }],
])('the window is dragged %s', (_, by, place) => {
  expect(movedPlace(firstPlace, by, phone)).toEqual(place)
})

// Here both limits are -12, and the margin wins.
test('on a phone that is too small it keeps to the lower right', () => {
  expect(movedPlace(firstPlace, { x: -50, y: -50 }, { width: 120, height: 200 })).toEqual(firstPlace)
})
