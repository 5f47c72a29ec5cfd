import { createRequire } from 'node:module'

interface IconSet {
  icons: Record<string, { body: string }>
}

const directions = {
  '→': 'x2="1" y2="0"',
  '↓': 'x2="0" y2="1"',
  '↘': 'x2="1" y2="1"',
}

/**
 * A picture of this size. A fill may run from one colour to another: "#0d4991↓#4a9ff8" gets darker upwards.
 */
export function svg(width: number, height: number, ...content: string[]) {
  const gradients = new Map<string, string>()
  const drawing = content.join('').replace(/#(\w+)([→↓↘])#(\w+)/g, (fill, from, direction, to) => {
    const id = `${from}${Object.keys(directions).indexOf(direction)}${to}`
    gradients.set(
      fill,
      `<linearGradient id="g${id}" ${directions[direction as keyof typeof directions]}>` +
        `<stop stop-color="#${from}"/><stop offset="1" stop-color="#${to}"/></linearGradient>`,
    )
    return `url(#g${id})`
  })
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" ` +
    `font-family="PingFang SC,Microsoft YaHei,Noto Sans CJK SC,sans-serif">` +
    `<defs>${[...gradients.values()].join('')}</defs>${drawing}</svg>`
  )
}

export const escape = (text: string) =>
  text.replace(/[&<>"']/g, character => `&#${character.charCodeAt(0)};`).replace(/\p{Cc}/gu, '')

let iconSet: IconSet | undefined

/** An icon of the set Phosphor Icons (MIT). It is read with the first icon that is asked for. */
export function icon(name: string, x: number, y: number, size: number, colour: string, second?: string) {
  iconSet ??= createRequire(import.meta.url)('@iconify-json/ph/icons.json') as IconSet
  const body = iconSet.icons[name]?.body
  if (!body) throw new Error(`There is no icon ${name}`)
  const drawing = second ? body.replace('opacity=".2"', `fill="${second}"`) : body
  return `<svg x="${x}" y="${y}" width="${size}" height="${size}" viewBox="0 0 256 256">${drawing.replaceAll('currentColor', colour)}</svg>`
}

export const panel = (fill: string, x: number, y: number, width: number, height: number, radius = 0) =>
  `<rect fill="${fill}" x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}"/>`

export const dot = (fill: string, x: number, y: number, radius: number) =>
  `<circle fill="${fill}" cx="${x}" cy="${y}" r="${radius}"/>`

export const shape = (fill: string, d: string) => `<path fill="${fill}" d="${d}"/>`

type Anchor = 'start' | 'middle' | 'end'

export const words = (
  text: string,
  x: number,
  y: number,
  size: number,
  fill: string,
  anchor: Anchor = 'middle',
  weight = 700,
) =>
  `<text x="${x}" y="${y}" font-size="${size}" font-weight="${weight}" fill="${fill}" text-anchor="${anchor}">${escape(text)}</text>`

/** How wide a text gets, in its own height: Chinese characters are square, others about half as wide. */
export const textWidth = (text: string) =>
  [...text].reduce((sum, character) => sum + (character > '\u2e7f' ? 1 : 0.6), 0)

/** A size at which the text fits into the width. */
export const fitting = (text: string, size: number, width: number) =>
  Math.round(Math.min(size, width / Math.max(1, textWidth(text))))
