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

/**
 * Makes pixels of a drawing, as a picture store has them. A browser treats every drawing as a document of its own,
 * which on a slow phone takes longer than a frame has.
 */
export async function photograph(drawing: string, style = '') {
  if (!sharp) return { type: 'image/svg+xml', body: drawing }
  const picture = sharp(Buffer.from(drawing)).resize(widthOf(style), null, { withoutEnlargement: true })
  return { type: 'image/webp', body: await picture.webp({ effort: 1 }).toBuffer() }
}
