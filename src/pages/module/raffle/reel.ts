import type { Id } from '@/api'

interface Entry {
  id: Id
}

/** The tiles of a reel repeat its prizes, so many times that it passes for a long one. */
export const reelTiles = <Prize extends Entry>(prizes: Prize[]): Prize[] =>
  Array.from({ length: Math.max(100, 2 * prizes.length) }, (_, index) => prizes[index % prizes.length])

/** The tile that a reel stops on: the last one with the prize. One that isn't on it stops at the end. */
export function lastTile(tiles: Entry[], id: Id) {
  const place = tiles.map(tile => String(tile.id)).lastIndexOf(String(id))
  return place < 0 ? tiles.length - 1 : place
}
