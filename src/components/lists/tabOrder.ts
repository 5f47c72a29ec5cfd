import { stopsOf } from '@/shell'

/**
 * Has the Tab key go through cards in columns by the order of their list. The browser would go down the first column,
 * and as more cards keep coming there, never reach another one.
 */
export function tabInOrder(event: KeyboardEvent, cards: HTMLElement[]) {
  const stops = stopsOf(event.currentTarget as HTMLElement)
  const inOrder = cards.flatMap(card => stops.filter(stop => card.contains(stop)))
  if (event.shiftKey) [stops, inOrder].forEach(list => list.reverse())
  const place = inOrder.indexOf(event.target as HTMLElement)
  if (place < 0) return
  const next = inOrder[place + 1]
  if (next) event.preventDefault()
  // From the last one the browser itself leaves the columns.
  ;(next ?? stops.at(-1)).focus({ preventScroll: !next })
}
