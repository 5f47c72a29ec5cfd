/** Those that the Tab key stops at, the card itself among them. */
const stopsOf = (card: HTMLElement) =>
  [card, ...card.querySelectorAll<HTMLElement>('*')].filter(
    part => part.tabIndex >= 0 && !part.matches(':disabled'),
  )

/**
 * Has the Tab key go through cards in columns by the order of their list. The browser would go down the first column,
 * and as more cards keep coming there, never reach another one.
 */
export function tabInOrder(event: KeyboardEvent, cards: HTMLElement[]) {
  const ahead = <Item>(items: Item[]) => (event.shiftKey ? [...items].reverse() : items)
  const ordered = ahead(cards)
  const place = ordered.findIndex(card => card.contains(event.target as Node))
  if (place < 0 || ahead(stopsOf(ordered[place])).at(-1) !== event.target) return
  for (const card of ordered.slice(place + 1)) {
    const [next] = ahead(stopsOf(card))
    if (!next) continue
    event.preventDefault()
    return next.focus()
  }
  // From here the browser itself leaves the columns.
  ahead(stopsOf(event.currentTarget as HTMLElement))
    .at(-1)!
    .focus({ preventScroll: true })
}
