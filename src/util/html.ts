/** Whether a text has to be drawn as HTML. Cleaning takes long, and most names in a list of goods hold no markup. */
export const hasMarkup = (text?: string | null): boolean => /[<&]/.test(text ?? '')

const bodyOf = (html: string) => new DOMParser().parseFromString(html, 'text/html').body

/** What a name may hold. */
const inline = 'b,strong,em,i,u,s,mark,small,sub,sup,span,font'
/** What these hold isn't there to be read. */
const unread = 'script,style,template,noscript,iframe,svg,math,title,textarea,select'

/**
 * Written anew from nothing but texts and these tags, so that whatever else a name holds can't come through. The home
 * page opens with names, and would have to wait for the code that cleans whole articles.
 */
function inlineHtml(node: Node): string {
  if (node instanceof Text) return node.data.replace(/[<>&]/g, sign => `&#${sign.charCodeAt(0)};`)
  if (!(node instanceof Element) || node.matches(unread)) return ''
  const content = Array.from(node.childNodes, inlineHtml).join('')
  return node.matches(inline) ? `<${node.localName}>${content}</${node.localName}>` : content
}

/**
 * A goods' name stands among many others, so it keeps neither styles nor links. `v-html` takes nothing but this and
 * `articleHtml`.
 */
export const nameHtml = (html?: string | null): string =>
  hasMarkup(html) ? inlineHtml(bodyOf(html!)) : (html ?? '')

/** What there is to read in a text with markup. Each paragraph keeps a line of its own. */
export function plainText(html?: string | null): string {
  if (!hasMarkup(html)) return html ?? ''
  const lines = html!.replace(/<br\b|<\/(p|div|li|tr|h\d)>/gi, '\n$&')
  return bodyOf(lines)
    .textContent.trim()
    .replace(/\s*\n\s*/g, '\n')
}
