const segmenter = 'Segmenter' in Intl ? new Intl.Segmenter('zh', { granularity: 'word' }) : undefined

const mayEndLine = /[\p{Script=Han}，。、！？；：）》”…]$/u
/** Words, numbers and what opens a bracket; little words follow the one before. */
const mayBeginLine = /^(?![的了吗呢吧])[\p{L}\p{N}\p{Ps}\p{Pi}]/u

/**
 * Cuts a text where a line may end without tearing a Chinese word apart, which browsers do. Not every phone knows words:
 * there the text stays whole.
 */
export function linePieces(text: string): string[] {
  const pieces = ['']
  for (const { segment } of segmenter?.segment(text) ?? [{ segment: text }]) {
    if (mayEndLine.test(pieces.at(-1)!) && mayBeginLine.test(segment)) pieces.push(segment)
    else pieces[pieces.length - 1] += segment
  }
  return pieces
}
