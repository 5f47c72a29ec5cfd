/** A film of twelve seconds, cut into pieces of two. */
const pieces = 6
const seconds = 2

/** The playlist of a live stream at a moment: the film runs in a circle, and the last round of it can be watched. */
export function livePlaylist(time: number): string {
  const next = Math.floor(time / seconds / 1000)
  const first = next - pieces
  const list = Array.from({ length: pieces }, (_, index) => {
    const piece = (first + index) % pieces
    return `${piece ? '' : '#EXT-X-DISCONTINUITY\n'}#EXTINF:${seconds},\n/media/live/${piece}.m2t`
  })
  return [
    '#EXTM3U',
    '#EXT-X-VERSION:3',
    `#EXT-X-TARGETDURATION:${seconds}`,
    `#EXT-X-MEDIA-SEQUENCE:${first}`,
    `#EXT-X-DISCONTINUITY-SEQUENCE:${Math.floor((first - 1) / pieces)}`,
    ...list,
    '',
  ].join('\n')
}
