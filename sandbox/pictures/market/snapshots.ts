import { panel, svg } from '../canvas'
import { shadow, thing } from '../goods'

/** Somebody holds his phone upright, or across. */
const formats = [
  [400, 400],
  [400, 533],
  [400, 300],
  [400, 600],
  [400, 450],
]

const floors = ['#d9cdb8↓#efe6d6', '#b9c0c6↓#dfe4e8', '#c9b79a↓#e8dcc6', '#aeb9b0↓#dbe4dc', '#c7c2cf↓#ebe8f0']

/** A used thing as its owner has photographed it, on the floor of his shop. */
export function drawSnapshot(kind: string, variant: number) {
  const [width, height] = formats[variant % 5]
  const edge = height * 0.36
  const floor = floors[(variant >> 1) % 5]
  const size = Math.min(width, height) / 380
  return svg(
    width,
    height,
    `<defs>${shadow}</defs>`,
    panel('#f2efe9↓#dcd8cf', 0, 0, width, edge),
    panel(floor, 0, edge, width, height - edge),
    `<g filter="url(#shadow)">${thing(kind, variant, [width / 2, height * 0.53, size, (variant % 7) - 3])}</g>`,
  )
}
