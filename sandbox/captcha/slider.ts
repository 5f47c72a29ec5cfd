import { randomInt } from 'node:crypto'

/** The size at which the app shows the background; an answer from another size is scaled to it. */
const width = 260
const height = 159
const pieceWidth = 50
const tolerance = 6

/** A piece of a jigsaw puzzle, 50 by 50, with a knob above and one at the right. */
const piece = 'h15a6 6 0 1 1 10 0h15v15a6 6 0 1 1 0 10v15h-40z'

/** A background with a gap and the piece that fits it, as image sources, and how far the piece must be dragged. */
export function drawSlider() {
  const x = randomInt(80, 200)
  const y = randomInt(15, height - 60)
  const outline = (left: number) => `M${left} ${y + 10}${piece}`
  const scene = drawScene()
  return {
    x,
    background: image(
      width,
      `${scene}<path d="${outline(x)}" fill="#000" fill-opacity=".55" stroke="#fff"/>`,
    ),
    piece: image(
      pieceWidth,
      `<clipPath id="piece"><path d="${outline(0)}"/></clipPath>
       <g clip-path="url(#piece)"><g transform="translate(${-x})">${scene}</g></g>
       <path d="${outline(0)}" fill="none" stroke="#fff" stroke-width="1.5"/>`,
    ),
  }
}

export const fitsGap = (gap: number, x: number, shownWidth: number) =>
  Math.abs((x * width) / (shownWidth || width) - gap) <= tolerance

function drawScene() {
  const hue = randomInt(360)
  const nuts = Array.from({ length: 9 }, () => {
    const place = `translate(${randomInt(width)} ${randomInt(height)}) rotate(${randomInt(60)}) scale(${randomInt(8, 26)})`
    const colour = `hsl(${hue + randomInt(-40, 40)} 45% ${randomInt(35, 80)}%)`
    return `<path transform="${place}" fill="${colour}" fill-rule="evenodd"
      d="M1 0L.5.87h-1L-1 0l.5-.87h1zM.5 0a.5.5 0 1 0-1 0 .5.5 0 1 0 1 0z"/>`
  })
  return `<rect width="${width}" height="${height}" fill="hsl(${hue} 40% 62%)"/>${nuts.join('')}`
}

function image(imageWidth: number, content: string) {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${imageWidth}" height="${height}">${content}</svg>`
  return `data:image/svg+xml;base64,${Buffer.from(svg).toString('base64')}`
}
