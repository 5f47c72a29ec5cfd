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
    // ">5mm" isn't quoted, but more.
    blockquote: source => (/^ *>[=\d]/.test(source) ? undefined : false),
    // "10~20元和30~40元" are ranges, and so are "10~~20元和30~~40元".
    del: (source, _, before = '') =>
      source.startsWith('~~') && !/[\p{L}\d]/u.test(before) ? false : undefined,
    // One "*" is a sign of multiplication: "6寸*4和8寸*4".
    emStrong(source) {
      if (!source.startsWith('*')) return false
      const [raw, , text] = /^(\*{2,3})(?![\s*])((?:[^*]|\*(?!\*))*?[^*\s])\1(?!\*)/.exec(source) ?? []
      if (!raw || !text) return undefined
      return { type: 'strong', raw, text, tokens: this.lexer.inlineTokens(text) }
    },
  },
})

export const markdownHtml = (text: string) => marked.parse(text, { async: false })
