/*
 * Checks which tile a reel stops on: 4 prizes fill 100 tiles, so prize 0 lies last at 96, and an
 * unknown one stops at 99.
 */
import { expect, test } from 'vitest'
import { lastTile, reelTiles } from './reel'

const entries = (count: number) => Array.from({ length: count }, (_, id) => ({ id }))

test.each([
  [4, 0, 96],
  [4, '1', 97],
  [4, 3, 99],
  [60, 0, 60],
  [60, 59, 119],
  [4, 'unknown', 99],
])('a reel of %i prizes stops for prize %s on tile %i', (count, id, tile) =>
  expect(lastTile(reelTiles(entries(count)), id)).toBe(tile),
)
