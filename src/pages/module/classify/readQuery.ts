import type { Query } from '@/shell'

/**
 * What the list of a category is opened with, both as JSON: in `item` any record that lies in the category, such as a
 * goods, and in `words` a text to search for.
 */
export function readQuery({ item, words }: Query) {
  const record = read(item) as { goodsCategoryId?: string | number } | undefined
  const text = read(words)
  return { goodsCategoryId: record?.goodsCategoryId ?? '', words: typeof text === 'string' ? text : '' }
}

/** A link from outside may hold anything. */
function read(text = 'null'): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}
