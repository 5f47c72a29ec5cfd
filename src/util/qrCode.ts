import encodeQR from 'qr'

/** The part of a code's width that a picture may cover so that the code can still be read. */
export const coverable = 0.3

/** A QR code as the squares of a path. It is `width` units wide and high, a margin of one unit included. */
export function drawQrCode(text: string): { width: number; path: string } {
  const rows = encodeQR(text, 'raw', { ecc: 'high', border: 1 })
  const squares = rows.flatMap((row, y) => row.map((dark, x) => (dark ? `M${x} ${y}h1v1h-1z` : '')))
  return { width: rows.length, path: squares.join('') }
}
