const name = 'label-content-name-mismatch'
const row = 'scrollable-region-focusable'

/**
 * Faults that pages still have, each by how the tour begins to tell it. Strike out what has been mended; nothing is
 * ever added.
 */
export const known: Record<string, string[]> = {
  '/norvane-df/pages/404': ['image-alt'],
  '/norvane-df/pages/exception': ['image-alt'],
  '/pages/example/index': [name],
  '/pages/module/index/goods-classify': [row],
  '/pages/module/index/index': [name, row, '320 px, large text: <button class="icon"'],
  '/pages/module/index/local': [row],
  '/pages/module/me/me': [name],
}
