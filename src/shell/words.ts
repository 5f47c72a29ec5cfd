let segmenter: Intl.Segmenter | undefined

/** Made for the first text that needs it: a slow phone takes a tenth of a second, and would start that much later. */
const findWords = () =>
  'Segmenter' in Intl ? (segmenter ??= new Intl.Segmenter('zh', { granularity: 'word' })) : undefined

/** So many signs have room on one line, wherever a text is cut. */
const shortest = 10

const mayEndLine = /[\p{Script=Han}，。、！？；：）》”…]$/u
/** Words, numbers and what opens a bracket; little words follow the one before. */
const mayBeginLine = /^(?![的了吗呢吧])[\p{L}\p{N}\p{Ps}\p{Pi}]/u

/**
 * Cuts a text where a line may end without tearing a Chinese word apart, which browsers do. Not every phone knows words:
 * there the text stays whole.
 */
export function linePieces(text: string): string[] {
  if (text.length <= shortest) return [text]
  const pieces = ['']
  for (const { segment } of findWords()?.segment(text) ?? [{ segment: text }]) {
    if (mayEndLine.test(pieces.at(-1)!) && mayBeginLine.test(segment)) pieces.push(segment)
    else pieces[pieces.length - 1] += segment
  }
  return pieces
}
