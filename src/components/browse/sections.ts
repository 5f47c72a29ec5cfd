import type { Id } from '@/api'

export interface SectionEntry {
  id: Id
  name: string
  /** The address of its picture. */
  icon?: string
}

/** Some categories below a heading. */
export interface Section<Entry = SectionEntry> {
  id: Id
  name: string
  entries: Entry[]
}

/** The section whose heading is the first in a band around the top of the list. Between two of them there is none. */
export function sectionAt(headings: number[], listTop: number, band = 50) {
  const index = headings.findIndex(top => Math.abs(top - listTop) < band)
  return index < 0 ? undefined : index
}
