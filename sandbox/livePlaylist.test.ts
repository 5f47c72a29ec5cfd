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
  const known = new Map<number, unknown>()
  for (let time = start; time < start + 30_000; time += 1000) {
    const pieces = read(time)
    expect(pieces).toHaveLength(6)
    for (const [number, ...piece] of pieces) {
      if (known.has(number)) expect(piece).toEqual(known.get(number))
      known.set(number, piece)
    }
  }
  expect(known.size).toBe(6 + 14)
})
