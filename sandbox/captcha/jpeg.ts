/**
 * A grey JPEG of 8 by 8 pixel squares, each in one shade from 0 to 255. Such a square is a block without any
 * detail, so that the picture needs neither a transformation nor the usual code tables.
 */
export function encodeJpeg(rows: number[][]): Buffer {
  const size = [rows.length * 8, rows[0].length * 8].flatMap(length => [length >> 8, length & 255])
  return Buffer.from([
    0xff,
    0xd8,
    ...segment(0xdb, [0, ...Array<number>(64).fill(8)]),
    ...segment(0xc0, [8, ...size, 1, 1, 0x11, 0]),
    // Differences of up to 8 bits: nine codes of four bits each.
    ...segment(0xc4, [0x00, ...codesOfLength(4, 9), 0, 1, 2, 3, 4, 5, 6, 7, 8]),
    // "No detail" is the only other code: one bit.
    ...segment(0xc4, [0x10, ...codesOfLength(1, 1), 0]),
    ...segment(0xda, [1, 1, 0, 0, 63, 0]),
    ...packBits(rows.flat().map(codeDifference).join('')),
    0xff,
    0xd9,
  ])
}

const segment = (marker: number, content: number[]) => [
  0xff,
  marker,
  (content.length + 2) >> 8,
  (content.length + 2) & 255,
  ...content,
]

const codesOfLength = (length: number, count: number) =>
  Array.from({ length: 16 }, (_, index) => (index + 1 === length ? count : 0))

function codeDifference(shade: number, index: number, shades: number[]) {
  const difference = shade - (index ? shades[index - 1] : 128)
  const bits = difference ? Math.abs(difference).toString(2).length : 0
  const value = difference < 0 ? difference + 2 ** bits - 1 : difference
  return bits.toString(2).padStart(4, '0') + (bits ? value.toString(2).padStart(bits, '0') : '') + '0'
}

function packBits(bits: string) {
  const bytes = bits.match(/.{1,8}/g) ?? []
  return bytes.flatMap(byte => {
    const value = parseInt(byte.padEnd(8, '1'), 2)
    return value === 0xff ? [value, 0] : [value]
  })
}
