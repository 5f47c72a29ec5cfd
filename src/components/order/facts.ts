import type { Target } from '@/shell'

/** One line of what is known of an order. */
export interface Fact {
  label: string
  text: string
  /** The text is a number that the user may need elsewhere. */
  copies?: boolean
  /** Where a tap leads, or what it does. */
  opens?: Target | (() => unknown)
}

/** A fact, and what has to be so for it to show. */
export type FactRow = [fact: Fact, ...conditions: unknown[]]

export const shownFacts = (rows: FactRow[]) =>
  rows.flatMap(([fact, ...conditions]) => (conditions.every(Boolean) ? [fact] : []))
