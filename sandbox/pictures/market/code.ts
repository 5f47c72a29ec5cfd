/*
 * Draws a text's QR code as one path of unit squares, scaled to 400 by the row count, border
 * included: 25 rows give 16.
 */
import encodeQR from 'qr'
import { svg } from '../canvas'

/** The QR code of a text. */
export function drawCode(text = '') {
  const rows = encodeQR(text.slice(0, 200) || '/', 'raw', { border: 2 })
  const squares = rows.flatMap((row, y) => row.map((dark, x) => (dark ? `M${x} ${y}h1v1h-1z` : '')))
  const scale = 400 / rows.length
  return svg(
    400,
    400,
    '<path fill="#fff" d="M0 0h400v400H0z"/>',
    `<path transform="scale(${scale})" d="${squares.join('')}"/>`,
  )
}
