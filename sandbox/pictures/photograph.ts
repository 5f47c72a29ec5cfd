import { svg, words } from './canvas'

/** Drawings need no more than a text editor, photographs a library that isn't there for every machine. */
const sharp = await import('sharp').then(
  module => module.default,
  () => undefined,
)

/** The size that an address asks for: "style/w187_h187_2" is 187 wide at twice the density. */
function widthOf(style: string) {
  const [, width, density] = /w(\d{1,4})_h\d+_(\d)/.exec(style) ?? []
  return width ? Number(width) * Number(density) : undefined
}

/** Without Chinese letters on this machine, every character of a text looks the same. */
let drawsTexts: Promise<boolean> | undefined
async function canDrawTexts() {
  const [one, other] = await Promise.all(
    ['五', '金'].map(letter =>
      sharp!(Buffer.from(svg(40, 40, words(letter, 20, 30, 30, '#000'))))
        .raw()
        .toBuffer(),
    ),
  )
  return !one!.equals(other!)
}

/**
 * Makes pixels of a drawing, as a picture store has them. A browser treats every drawing as a document of its own,
 * which on a slow phone takes longer than a frame has.
 */
export async function photograph(drawing: string, style = '') {
  if (!sharp || (drawing.includes('<text') && !(await (drawsTexts ??= canDrawTexts()))))
    return { type: 'image/svg+xml', body: drawing }
  const picture = sharp(Buffer.from(drawing)).resize(widthOf(style), null, { withoutEnlargement: true })
  return { type: 'image/webp', body: await picture.webp({ effort: 1 }).toBuffer() }
}
