export interface Point {
  x: number
  y: number
}

/** How far the piece can be moved, in pixels. */
const end = 206

/** The way of the finger in whole pixels. It may go beyond the ends of the track. */
export const wayOf = (from: Point, to: Point): Point => ({
  x: Math.round(to.x) - Math.round(from.x),
  y: Math.round(to.y) - Math.round(from.y),
})

/** Where the piece stands after this way. */
export const pieceOffset = ({ x }: Point) => Math.max(0, Math.min(x, end))

export const isTap = ({ x, y }: Point) => x === 0 && y === 0
