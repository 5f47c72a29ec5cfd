import DOMPurify from 'dompurify'
import { hasMarkup } from './html'

const allowed = {
  USE_PROFILES: { html: true },
  FORBID_TAGS: ['style', 'form', 'fieldset', 'input', 'button', 'select', 'textarea', 'datalist', 'dialog'],
  ADD_FORBID_CONTENTS: ['select', 'textarea', 'datalist'],
  FORBID_ATTR: ['id', 'name', 'target'],
  ALLOWED_URI_REGEXP: /^(https?:|tel:|data:image\/|#?\/)/i,
}

/** Its sizes of text grow with all others in the large-text mode. Editors leave out how a web address begins. */
DOMPurify.addHook('uponSanitizeAttribute', (_element, attribute) => {
  if (attribute.attrName === 'href')
    attribute.attrValue = attribute.attrValue.replace(/^www\./i, 'https://$&')
  if (attribute.attrName === 'style')
    attribute.attrValue = attribute.attrValue.replace(
      /font-size:\s*([\d.]+p[xt])/gi,
      'font-size: calc($1 * var(--text-growth))',
    )
})

/** What the back end's editors wrote, made harmless. */
export const articleHtml = (html?: string | null): string =>
  hasMarkup(html) ? DOMPurify.sanitize(html!, allowed) : (html ?? '')
