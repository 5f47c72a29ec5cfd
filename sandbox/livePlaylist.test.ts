import { expect, test } from 'vitest'
import { livePlaylist } from './livePlaylist'

/** The pieces with their numbers, and how many rounds of the film each player counts before them. */
function read(time: number) {
  const text = livePlaylist(time)
  const valueOf = (name: string) => Number(new RegExp(`#EXT-X-${name}:(\\d+)`).exec(text)![1])
  let number = valueOf('MEDIA-SEQUENCE')
  let round = valueOf('DISCONTINUITY-SEQUENCE')
  const pieces: [number: number, round: number, file: string][] = []
  for (const line of text.split('\n')) {
    if (line === '#EXT-X-DISCONTINUITY') round += 1
    if (line.startsWith('/')) pieces.push([number++, round, line])
  }
  return pieces
}

test('a live stream goes on for ever, and each piece stays what it was', () => {
  const start = 1_800_000_000_000
  const told = Array.from({ length: 30 }, (_, second) => read(start + second * 1000)).flat()
  const pieces = new Set(told.map(piece => piece.join(' ')))
  const numbers = new Set(told.map(([number]) => number))
  expect([told.length, numbers.size, pieces.size]).toEqual([6 * 30, 6 + 14, 6 + 14])
})
