import { Marked } from 'marked'

/**
 * Makes HTML of Markdown, in which HTML itself is only text. Bold text also ends behind a Chinese sign right before the
 * next word, "**注意：**先断电", which Markdown's own rules don't see.
 */
const marked = new Marked({
  breaks: true,
  tokenizer: {
    html: () => undefined,
    tag: () => undefined,
    // "10~20元和30~40元" are ranges.
    del: source => (source.startsWith('~~') ? false : undefined),
    emStrong(source) {
      const [raw, text] = /^\*\*(?!\s)([^*\n]*[^*\s])\*\*(?!\*)/.exec(source) ?? []
      if (!raw || !text) return false
      return { type: 'strong', raw, text, tokens: this.lexer.inlineTokens(text) }
    },
  },
})

/** Stands for a "*" that is a sign of multiplication, as in "M8*80", and ends or begins nothing. */
const times = '\uE000'

export const markdownHtml = (text: string) =>
  marked
    .parse(text.replace(/([a-z\d])\*(?=[a-z\d])/gi, `$1${times}`), { async: false })
    .replaceAll(times, '*')
