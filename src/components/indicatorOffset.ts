/** How far the mark under a scrolling row has travelled, of its 20 pixels. */
export function indicatorOffset({
  scrollLeft,
  scrollWidth,
  clientWidth,
}: Pick<Element, 'scrollLeft' | 'scrollWidth' | 'clientWidth'>): number {
  const way = scrollWidth - clientWidth
  return way > 0 ? (scrollLeft / way) * 20 : 0
}
