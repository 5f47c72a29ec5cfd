import DOMPurify from 'dompurify'

/** Whether a text has to be drawn as HTML. Cleaning takes long, and most names in a list of goods hold no markup. */
export const hasMarkup = (text?: string | null): boolean => /[<&]/.test(text ?? '')

/** What the back end's editors wrote, made harmless. `v-html` takes nothing but what has gone through here. */
const clean = (html: string | null | undefined, allowed: object) =>
  hasMarkup(html) ? DOMPurify.sanitize(html!, allowed) : (html ?? '')

const article = {
  USE_PROFILES: { html: true },
  FORBID_TAGS: ['style', 'form', 'fieldset', 'input', 'button', 'select', 'textarea', 'datalist', 'dialog'],
  ADD_FORBID_CONTENTS: ['select', 'textarea', 'datalist'],
  FORBID_ATTR: ['id', 'name', 'target'],
  ALLOWED_URI_REGEXP: /^(https?:|data:image\/|#?\/)/i,
}

/** Its sizes of text grow with all others in the large-text mode. */
DOMPurify.addHook('uponSanitizeAttribute', (_element, attribute) => {
  if (attribute.attrName === 'style')
    attribute.attrValue = attribute.attrValue.replace(
      /font-size:\s*([\d.]+p[xt])/gi,
      'font-size: calc($1 * var(--text-growth))',
    )
})

export const articleHtml = (html?: string | null): string => clean(html, article)

const inline = {
  ALLOWED_TAGS: ['b', 'strong', 'em', 'i', 'u', 's', 'mark', 'small', 'sub', 'sup', 'span', 'font'],
  ALLOWED_ATTR: [],
}

/** A goods' name stands among many others, so it keeps neither styles nor links. */
export const nameHtml = (html?: string | null): string => clean(html, inline)

/** What there is to read in a text with markup. Each paragraph keeps a line of its own. */
export function plainText(html?: string | null): string {
  if (!hasMarkup(html)) return html ?? ''
  const lines = html!.replace(/<br\b|<\/(p|div|li|tr|h\d)>/gi, '\n$&')
  const { textContent } = new DOMParser().parseFromString(lines, 'text/html').body
  return textContent.trim().replace(/\s*\n\s*/g, '\n')
}
