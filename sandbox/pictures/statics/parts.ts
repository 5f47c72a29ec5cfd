import { dot, fitting, icon, panel, shape, svg, textWidth, words } from '../canvas'

/** A drawing is made when its picture is asked for. */
export type Drawing = () => string

export const ink = '#333c49'
export const faint = '#8a8f99'
export const brand = '#0d4991'
export const paleBrand = '#e9f2fe'
export const price = '#ff4633'
export const highlight = '#f97701'

/** An icon on nothing. */
export const mark =
  (name: string, colour = ink, second?: string): Drawing =>
  () =>
    svg(96, 96, icon(name, 4, 4, 88, colour, second))

/** A two-coloured icon, as the entries of the personal page have. */
export const entry = (name: string, colour: string, second: string) => mark(`${name}-duotone`, colour, second)

/** A white icon on a disc. */
export const button =
  (name: string, ground: string, colour = '#fff'): Drawing =>
  () =>
    svg(96, 96, dot(ground, 48, 48, 48), icon(name, 22, 22, 52, colour))

export const person =
  (name: string, ground: string): Drawing =>
  () =>
    svg(160, 160, dot(ground, 80, 80, 80), icon(name, 34, 34, 92, '#fff'))

/** A tag as it stands before a title. */
export const label =
  (text: string, ground: string, colour = '#fff'): Drawing =>
  () => {
    const width = textWidth(text) * 27 + 20
    return svg(width, 36, panel(ground, 0, 0, width, 36, 8), words(text, 10, 27.5, 27, colour, 'start'))
  }

/** Large coloured lettering; the white edge keeps it readable on a coloured ground. */
export const lettering =
  (text: string, width: number, height: number, fill = '#ff3b24↓#ff8a2a', edge = '#fff'): Drawing =>
  () =>
    svg(
      width,
      height,
      `<g stroke="${edge}" stroke-width="${height * 0.12}" stroke-linejoin="round" paint-order="stroke">`,
      words(text, width / 2, height * 0.79, fitting(text, height * 0.76, width * 0.92), fill, 'middle', 900),
      '</g>',
    )

/** The ground of a main button. */
export const buttonGround =
  (width: number, height: number, fill = '#ff8a3c→#ff4633', text = '', colour = '#fff'): Drawing =>
  () =>
    svg(
      width,
      height,
      panel(fill, 0, 0, width, height, height / 2),
      `<rect x="${height * 0.3}" y="${height * 0.08}" width="${width - height * 0.6}" height="${height * 0.3}" rx="${height * 0.15}" fill="#fff" opacity=".22"/>`,
      text && words(text, width / 2, height * 0.64, fitting(text, height * 0.4, width * 0.8), colour),
    )

const moods = {
  blue: { sky: '#edf4fe↓#d5e5fb', line: '#3d7fd0', sign: '#f97701' },
  warm: { sky: '#fff2e6↓#ffdcc0', line: '#d9641e', sign: '#ff4633' },
}

/** What an empty list shows: a thing in front of a light sky, and beside it a small sign of what's the matter. */
export const scene =
  (name: string, reason = 'magnifying-glass-bold', mood: keyof typeof moods = 'blue', size = 300): Drawing =>
  () => {
    const { sky, line, sign } = moods[mood]
    return svg(
      size,
      size,
      `<g transform="scale(${size / 300})">`,
      dot(sky, 150, 142, 118),
      shape('#fff', 'M38 112a17 17 0 0 1 17-17 23 23 0 0 1 44-3 16 16 0 0 1 6 31H49a14 14 0 0 1-11-11z'),
      shape('#fff', 'M208 74a13 13 0 0 1 13-13 18 18 0 0 1 34-2 12 12 0 0 1 5 24h-43a10 10 0 0 1-9-9z'),
      `<ellipse cx="150" cy="234" rx="92" ry="13" fill="${line}" opacity=".2"/>`,
      icon(`${name}-duotone`, 72, 76, 160, line, '#fff'),
      `<g fill="none" stroke="${sign}" stroke-width="5" stroke-linecap="round"><path d="M58 176v14M51 183h14M244 128v10M239 133h10"/></g>`,
      dot(sign, 84, 70, 5),
      dot(sign, 217, 205, 30),
      icon(reason, 199, 187, 36, '#fff'),
      '</g>',
    )
  }

/** The coin of the app's own points. */
export const coin = (x: number, y: number, radius: number) =>
  dot('#c9820a', x, y + radius * 0.1, radius) +
  dot('#ffe78a↓#f7b21b', x, y, radius) +
  `<circle cx="${x}" cy="${y}" r="${radius * 0.78}" fill="none" stroke="#c9820a" stroke-width="${radius * 0.07}" opacity=".6"/>` +
  words('K', x, y + radius * 0.4, radius * 1.12, '#b36b00', 'middle', 900)

export const coinMark: Drawing = () => svg(96, 96, coin(48, 46, 42))

/** A nut with a tail: the Q of the market's name. */
export const logo = (x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) scale(${size / 160})">` +
  panel('#0d4991↘#3f8fee', 0, 0, 160, 160, 36) +
  `<path fill="#fff" fill-rule="evenodd" d="M49 28h58q6 0 9 5l27 42q3 5 0 10l-27 42q-3 5-9 5H49q-6 0-9-5L13 85q-3-5 0-10l27-42q3-5 9-5zM78 52a28 28 0 1 0 0 56a28 28 0 1 0 0-56z"/>` +
  `<path stroke="#0d4991" stroke-width="34" stroke-linecap="round" d="M96 98l30 30"/><path stroke="#ffab2e" stroke-width="20" stroke-linecap="round" d="M96 98l30 30"/></g>`

export const confetti = (width: number, height: number, colours = ['#ffd34d', '#ffffff', '#ff9c7a']) =>
  Array.from({ length: 26 }, (_, index) => {
    const x = (index * 137.5) % width
    const y = (index * 89.3) % height
    const colour = colours[index % colours.length]!
    return index % 3
      ? dot(colour, Math.round(x), Math.round(y), 3 + (index % 4))
      : `<rect x="${Math.round(x)}" y="${Math.round(y)}" width="14" height="7" rx="2" fill="${colour}" transform="rotate(${index * 40} ${Math.round(x)} ${Math.round(y)})"/>`
  }).join('')
