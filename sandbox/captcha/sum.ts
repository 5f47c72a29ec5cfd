/*
 * Draws a small calculation as a grey JPEG and returns it with its result. `drawText` looks each
 * point up in the glyph table and gives it a random dark or light shade, and `encodeJpeg` turns
 * each shade into a square.
 */
import { randomInt } from 'node:crypto'
import { encodeJpeg } from './jpeg'

/** Three columns by five rows, row by row. */
const glyphs: Record<string, string> = {
  0: '111101101101111',
  1: '010110010010111',
  2: '111001111100111',
  3: '111001111001111',
  4: '101101111001001',
  5: '111100111001111',
  6: '111100111101111',
  7: '111001001010010',
  8: '111101111101111',
  9: '111101111001111',
  '+': '000010111010000',
  '-': '000000111000000',
  '=': '000111000111000',
  '?': '111001011000010',
}

/** A picture of a small calculation and its result. */
export function drawSum() {
  // `randomInt` leaves out its upper bound: 11 to 59 and 1 to 9, so a difference is at least 2.
  const [a, b] = [randomInt(11, 60), randomInt(1, 10)]
  const [sign, result] = randomInt(2) ? ['+', a + b] : ['-', a - b]
  return { result, picture: drawText(`${a}${sign}${b}=?`) }
}

function drawText(text: string) {
  // Three columns and a gap for each character, and a margin of two on both sides: "23+4=?" takes
  // 6 * 4 + 3 = 27.
  const columns = text.length * 4 + 3
  const isInked = (x: number, y: number) =>
    glyphs[text[Math.floor(x / 4)]]?.[y * 3 + (x % 4)] === '1' && x % 4 < 3 && y >= 0
  const rows = Array.from({ length: 9 }, (_, y) =>
    Array.from({ length: columns }, (_, x) =>
      isInked(x - 2, y - 2) ? randomInt(20, 60) : randomInt(215, 250),
    ),
  )
  return encodeJpeg(rows)
}
