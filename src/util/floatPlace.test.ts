/*
 * Checks how a finger's movement changes the distances from the right and lower edges, and where
 * the margins stop it.
 */
import { expect, test } from 'vitest'
import { movedPlace, type FloatWindow } from './floatPlace'

const phone = { width: 360, height: 640 }
/**
 * On the phone above, `right` can go from 10 to 360 - 100 - 30 = 230.
 */
const small: FloatWindow = {
  width: 100,
  height: 200,
  place: { right: 30, bottom: 30 },
  margins: [10, 30],
}

test.each([
  ['to the left', { x: -5, y: 0 }, { right: 35, bottom: 30 }],
  ['up', { x: 0, y: -100 }, { right: 30, bottom: 130 }],
  ['beyond the lower right corner', { x: 50, y: 50 }, { right: 10, bottom: 10 }],
  ['beyond the upper left corner', { x: -900, y: -900 }, { right: 230, bottom: 410 }],
])('the window is dragged %s', (_, by, place) => {
  expect(movedPlace(small, by, phone)).toEqual(place)
})

test('on a phone that is too small it keeps to the lower right', () => {
  // The upper limit is 120 - 100 - 30 = -10 here, and the near margin wins over it.
  const place = { right: 10, bottom: 10 }
  expect(movedPlace(small, { x: -50, y: -50 }, { width: 120, height: 200 })).toEqual(place)
})
