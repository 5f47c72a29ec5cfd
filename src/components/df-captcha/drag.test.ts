/*
 * Checks that a drag is measured between rounded points, cut to the track from 0 to 206, and told
 * from a tap.
 */
import { expect, test } from 'vitest'
import { isTap, pieceOffset, wayOf } from './drag'

test.each([
  ['to the right', { x: 130.4, y: 3 }, { x: 100, y: 3 }, 100],
  ['beyond the end of the track', { x: 280, y: 0 }, { x: 250, y: 0 }, 206],
  ['to the left of the start', { x: 0, y: -4.6 }, { x: -30, y: -5 }, 0],
])('a drag %s', (_, to, way, offset) => {
  expect(wayOf({ x: 29.6, y: 0 }, to)).toEqual(way)
  expect(pieceOffset(way)).toBe(offset)
  expect(isTap(way)).toBe(false)
})

test('a touch that ends where it began is no drag', () => {
  // Both points round to 10 and 7, so the way is 0 in both directions.
  expect(isTap(wayOf({ x: 10.2, y: 7 }, { x: 9.8, y: 7.4 }))).toBe(true)
})
