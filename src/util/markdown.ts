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
    emStrong(source) {
      const [raw, text] = /^\*\*(?!\s)([^*\n]*[^*\s])\*\*(?!\*)/.exec(source) ?? []
      if (!raw || !text) return false
      return { type: 'strong', raw, text, tokens: this.lexer.inlineTokens(text) }
    },
  },
})

export const markdownHtml = (text: string) => marked.parse(text, { async: false })
