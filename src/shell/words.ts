const segmenter = 'Segmenter' in Intl ? new Intl.Segmenter('zh', { granularity: 'word' }) : undefined

const mayEndLine = /[\p{Script=Han}，。、！？；：）》”…]$/u
/** Words, numbers and what opens a bracket; little words follow the one before. */
const mayBeginLine = /^(?![的了吗呢吧])[\p{L}\p{N}\p{Ps}\p{Pi}]/u
/** What the browser doesn't know as a word, such as "进货单", it gives letter by letter. */
const single = /^\p{Script=Han}$/u

/**
 * Cuts a text where a line may end without tearing a Chinese word apart, which browsers do. Not every phone knows words:
 * there the text stays whole.
 */
export function linePieces(text: string): string[] {
  const pieces = ['']
  let before = ''
  for (const { segment } of segmenter?.segment(text) ?? [{ segment: text }]) {
    const isOneWord = single.test(before) && single.test(segment)
    if (!isOneWord && mayEndLine.test(pieces.at(-1)!) && mayBeginLine.test(segment)) pieces.push(segment)
    else pieces[pieces.length - 1] += segment
    before = segment
  }
  return pieces
}
