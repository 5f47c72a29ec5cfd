/*
 * Draws codes as SVG, covers their middle as a picture would, and reads them back from the pixels.
 */
import decodeQR from 'qr/decode.js'
import sharp from 'sharp'
import { expect, it } from 'vitest'
import { coverable, drawQrCode } from './qrCode'

const scan = async (svg: string) => {
  const { data, info } = await sharp(Buffer.from(svg))
    .ensureAlpha()
    .raw()
    .toBuffer({ resolveWithObject: true })
  return decodeQR({ ...info, data: new Uint8Array(data) })
}

it.each(['7', 'A8K3PQ', 'https://www.example.com/op?code=A8K3PQ', '邀请码'.repeat(40)])(
  'can be scanned under its picture: %s',
  async text => {
    const { width, path } = drawQrCode(text)
    // The picture is as large as `coverable` allows: of a width of 23 it covers 6.9, starting at
    // 8.05.
    const covered = width * coverable
    const start = (width - covered) / 2
    const picture = `<rect x="${start}" y="${start}" width="${covered}" height="${covered}" fill="#4a9ff8"/>`
    // The path holds the dark squares alone, so a white ground goes beneath it.
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="400" height="400" viewBox="0 0 ${width} ${width}">
      <path fill="#fff" d="M0 0h${width}v${width}h-${width}z"/><path d="${path}"/>${picture}</svg>`
    expect(await scan(svg)).toBe(text)
  },
)
