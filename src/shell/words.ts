let segmenter: Intl.Segmenter | undefined

/** Made for the first text that needs it, by when the message channel's thread has loaded the browser's dictionary. */
const findWords = () =>
  'Segmenter' in Intl ? (segmenter ??= new Intl.Segmenter('zh', { granularity: 'word' })) : undefined

/** A text of so few signs, such as "保存成功", has room on one line everywhere. */
const short = 4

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
  if (text.length <= short) return [text]
  const pieces = ['']
  let before = ''
  for (const { segment } of findWords()?.segment(text) ?? [{ segment: text }]) {
    const isOneWord = single.test(before) && single.test(segment)
    if (!isOneWord && mayEndLine.test(pieces.at(-1)!) && mayBeginLine.test(segment)) pieces.push(segment)
    else pieces[pieces.length - 1] += segment
    before = segment
  }
  return pieces
}
