import { placeOf, topLayer } from './focus'
import { isInSight, stopsOf } from './stops'

/**
 * Has the Tab key go round in what covers the page, and on from where the focus has been lost, as by a button that rests
 * while more of a list is loading.
 */
export function steerTab(event: KeyboardEvent) {
  const top = topLayer()
  const { activeElement } = document
  const isLost = !top?.element.contains(activeElement)
  const isPage = top?.element.matches('.page')
  if (!top || (isPage && (!isLost || !top.before))) return
  const stops = stopsOf(top.element)
  const place = isLost ? placeOf(top, stops) : Math.max(0, stops.indexOf(activeElement as HTMLElement))
  const [before, after] = [stops.slice(0, place), stops.slice(place)]
  if (after[0] === (isLost ? top.last : activeElement)) after.shift()
  const [ahead, behind] = event.shiftKey ? [before.reverse(), after.reverse()] : [after, before]
  // The browser itself leads on, and out of a page.
  if (ahead.some(isInSight) ? !isLost : isPage) return
  event.preventDefault()
  ;[...ahead, ...behind].find(isInSight)?.focus()
}
