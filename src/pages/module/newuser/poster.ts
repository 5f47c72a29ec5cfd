import { coverable, drawQrCode } from '@/util/qrCode'

interface Place {
  x: number
  y: number
  width: number
  height: number
}

/** What lies on a poster. Lengths are in the poster's own units. */
type PosterPart =
  | (Place & { picture: string })
  /** Centred at `x`, standing on `y`. */
  | { text: string; x: number; y: number; size: number; colour: string }
  /** A QR code, with a picture over a part of its width. */
  | { code: string; x: number; y: number; width: number; picture?: string; share?: number }

/** Milliseconds after which a picture is given up. */
const patience = 10_000

/** Pixels that a unit takes, so that a poster of the phone's width stays sharp. */
const sharpness = 3

/** Composes one picture of pictures, texts and codes, the first at the bottom. `savePicture` puts it into the album. */
export async function composePoster(
  { name, width, height }: { name: string; width: number; height: number },
  parts: PosterPart[],
): Promise<File> {
  const canvas = Object.assign(document.createElement('canvas'), {
    width: width * sharpness,
    height: height * sharpness,
  })
  const context = canvas.getContext('2d')!
  context.scale(sharpness, sharpness)
  context.fillStyle = '#fff'
  context.fillRect(0, 0, width, height)

  const pictures = await Promise.all(parts.map(part => ('picture' in part ? load(part.picture) : undefined)))
  parts.forEach((part, index) => {
    if ('text' in part) drawText(context, part, width)
    else if ('code' in part) drawCode(context, part, pictures[index])
    else drawPicture(context, part, pictures[index])
  })

  const content = await new Promise<Blob | null>(resolve => canvas.toBlob(resolve, 'image/png'))
  if (!content) throw new Error('The poster has become no picture.')
  return new File([content], `${name}.png`, { type: content.type })
}

/**
 * A browser lets nobody read a canvas on which a picture from a host lies that hasn't agreed to it. Such a picture is
 * left out, and so is one that doesn't load. An earlier copy may lack the agreement, so none is used.
 */
async function load(address?: string): Promise<HTMLImageElement | undefined> {
  if (!address) return undefined
  const picture = new Image()
  const late = new AbortController()
  setTimeout(() => late.abort(), patience)
  try {
    const reply = await fetch(address, { cache: 'reload', signal: late.signal })
    if (!reply.ok) throw new Error(`${reply.status}`)
    picture.src = URL.createObjectURL(await reply.blob())
    await picture.decode()
    return picture
  } catch (error) {
    console.info('Left out of the poster:', address, error)
    return undefined
  } finally {
    URL.revokeObjectURL(picture.src)
  }
}

function drawPicture(
  context: CanvasRenderingContext2D,
  { x, y, width, height }: Place,
  picture?: HTMLImageElement,
) {
  if (picture) context.drawImage(picture, x, y, width, height)
}

function drawText(
  context: CanvasRenderingContext2D,
  { text, x, y, size, colour }: Extract<PosterPart, { text: string }>,
  width: number,
) {
  context.fillStyle = colour
  context.font = `${size}px sans-serif`
  context.textAlign = 'center'
  context.fillText(text, x, y, width)
}

function drawCode(
  context: CanvasRenderingContext2D,
  { code, x, y, width, share = coverable }: Extract<PosterPart, { code: string }>,
  picture?: HTMLImageElement,
) {
  const squares = drawQrCode(code)
  context.fillStyle = '#fff'
  context.fillRect(x, y, width, width)
  context.save()
  context.translate(x, y)
  context.scale(width / squares.width, width / squares.width)
  context.fillStyle = '#000'
  context.fill(new Path2D(squares.path))
  context.restore()

  const covered = width * Math.min(share, coverable)
  const margin = (width - covered) / 2
  const middle = { x: x + margin, y: y + margin, width: covered, height: covered }
  if (!picture) return
  context.fillRect(middle.x, middle.y, covered, covered)
  drawPicture(context, middle, picture)
}
