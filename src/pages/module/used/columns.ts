import type { Id } from '@/api'

/** The place of the column for the next card: the left one, unless it is longer by 20 px or more. */
export const shorterColumn = ([left = 0, right = 0]: number[]) => (left - right < 20 ? 0 : 1)

/** Cards that were there keep their places when some of them have gone, or others follow. In a new order all begin anew. */
export function keepsPlaces(before: Id[], after: Id[]) {
  const still = new Set(after)
  return before.filter(id => still.has(id)).every((id, place) => after[place] === id)
}
