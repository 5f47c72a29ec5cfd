/**
 * The shapes that goods are drawn with. The middle of a picture is 0 0, and a thing fills it from -150 to 150.
 * Shapes carry the names of their paints ("@steelX"); the colours come in when the picture is put together,
 * so that one drawing gives a red and a blue hammer.
 */
export type Material =
  | 'tone'
  | 'steel'
  | 'dark'
  | 'wood'
  | 'brass'
  | 'copper'
  | 'white'
  | 'glass'
  | 'red'
  | 'green'
  | 'yellow'
  | 'stone'

/** X: shaded from left to right, as a standing rod is; Y: from top to bottom, as a lying one. */
type Paint = `${Material}${'' | 'X' | 'Y' | 'Dark' | 'Light'}`

export interface Kind {
  name: string
  /** Degrees by which the thing lies aslant; long tools fill their picture better so. */
  lean?: number
  art: string[]
}

const round = (value: number) => Math.round(value * 10) / 10

export const box = (paint: Paint, x: number, y: number, width: number, height: number, radius = 0) =>
  `<rect fill="@${paint}" x="${round(x - width / 2)}" y="${round(y - height / 2)}" width="${width}" height="${height}" rx="${radius}"/>`

export const disc = (paint: Paint, x: number, y: number, radius: number) =>
  `<circle fill="@${paint}" cx="${round(x)}" cy="${round(y)}" r="${radius}"/>`

export const oval = (paint: Paint, x: number, y: number, radiusX: number, radiusY: number) =>
  `<ellipse fill="@${paint}" cx="${x}" cy="${y}" rx="${radiusX}" ry="${radiusY}"/>`

export const path = (paint: Paint, d: string) => `<path fill="@${paint}" d="${d}"/>`

export const line = (paint: Paint, width: number, d: string) =>
  `<path fill="none" stroke="@${paint}" stroke-width="${round(width)}" d="${d}"/>`

/** A bent rod, hose or wire. */
export const tube = (material: Material, width: number, d: string) =>
  line(`${material}Dark`, width, d) +
  line(material, width * 0.72, d) +
  line(`${material}Light`, width * 0.22, d)

export const ring = (material: Material, x: number, y: number, radius: number, width: number) =>
  tube(material, width, `M${x - radius} ${y}a${radius} ${radius} 0 1 1 0 .1z`)

export const turn = (degrees: number, ...art: string[]) =>
  `<g transform="rotate(${degrees})">${art.join('')}</g>`

export const move = (x: number, y: number, ...art: string[]) =>
  `<g transform="translate(${round(x)} ${round(y)})">${art.join('')}</g>`

export const size = (factor: number, ...art: string[]) =>
  `<g transform="scale(${factor})">${art.join('')}</g>`

/** The left half and its mirror picture. */
export const both = (...left: string[]) => `${left.join('')}<g transform="scale(-1 1)">${left.join('')}</g>`

/** The scale is there to be turned round where a thing is shown from its other side. */
export const text = (paint: Paint, x: number, y: number, height: number, words: string) =>
  `<text fill="@${paint}" transform="translate(${x} ${y}) scale(1 1)" font-size="${height}" font-weight="700" text-anchor="middle">${words}</text>`

/** The corners of a nut or a bolt's head. */
export const hexagon = (radius: number, x = 0, y = 0) =>
  `M${[0, 60, 120, 180, 240, 300]
    .map(degrees => (degrees * Math.PI) / 180)
    .map(angle => `${round(x + radius * Math.cos(angle))} ${round(y + radius * Math.sin(angle))}`)
    .join('L')}z`

export const hole = (radius: number, x = 0, y = 0) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0z`
