import { ref, watch } from 'vue'
import { whenIdle } from './idle'
import { isInSight, startOf, stopsOf, uncover } from './stops'

/** A page, or what has opened above it. */
interface Layer {
  element: HTMLElement
  /** What had the focus last, which comes back to it. */
  last?: HTMLElement
  /** What the Tab key leads to before that, for whoever goes by keys. */
  before?: HTMLElement[]
}

/** The user goes by keys. */
export const byKeys = ref(false)

/** The latest stands last. */
const layers: Layer[] = []

/** Where the focus belongs. What lies outside the pages covers all of them. */
export function topLayer() {
  const open = layers.filter(({ element }) => element.isConnected && !element.closest('.covered'))
  return open.findLast(({ element }) => !element.closest('.page')) ?? open.at(-1)
}

/**
 * Brings the focus into what has opened and keeps it there; what lies below can't be read. Gives the way to end it, which
 * has the focus go back.
 */
export function holdFocus(element: HTMLElement) {
  const layer: Layer = { element }
  layers.push(layer)
  moveFocus()
  return () => {
    layers.splice(layers.indexOf(layer), 1)
    // It may still be on its way out.
    const { activeElement } = document
    if (element.contains(activeElement)) (activeElement as HTMLElement).blur()
    moveFocus()
  }
}

/**
 * Holds the focus as long as there is an element, and its component. At once, as what has opened may take the focus by
 * itself.
 */
export const useFocus = (element: () => HTMLElement | null | undefined | false) =>
  watch(element, (element, _, onCleanup) => void (element && onCleanup(holdFocus(element))), {
    flush: 'sync',
    immediate: true,
  })

let isMoving = false

/** Has the focus follow what lies on top now. It waits, as a browser lays out the whole page for it. */
export function moveFocus() {
  if (isMoving) return
  isMoving = true
  whenIdle(() => {
    isMoving = false
    const top = topLayer()
    if (!top) return
    hideAllBut(top.element)
    const start = startOf(top.element)
    if (top.element.contains(document.activeElement)) return
    const stop = findLast(top) ?? start
    stop.focus({ preventScroll: true })
    if (byKeys.value) uncover(stop)
  })
}

/**
 * The place among these stops of what had the focus, also when that has gone: then the row below one that is deleted
 * stands there, or the first of a list that has taken the place of another one.
 */
export function placeOf({ before = [] }: Layer, stops: HTMLElement[]) {
  const known = new Set(stops)
  return stops.indexOf(before.findLast(stop => known.has(stop))!) + 1
}

/** What had the focus. Once it has gone, what has taken its place, or what stands above it. */
function findLast(layer: Layer) {
  const { element, last, before } = layer
  const stops = before ? stopsOf(element) : []
  const place = placeOf(layer, stops)
  // A field would bring the keyboard with it. Whoever goes by keys has one, and writes on.
  const mayTake = (stop?: HTMLElement) =>
    stop && isInSight(stop) && (byKeys.value || !stop.matches('input, textarea'))
  return [last, ...stops.slice(place), ...stops.slice(0, place).reverse()].find(mayTake)
}

export function noteFocus({ target }: FocusEvent) {
  const top = topLayer()
  const control = target as HTMLElement
  // Who comes back to a tab page has left it by the tab of another one.
  if (!top?.element.contains(control) || control.closest('.tab-bar')) return
  top.last = control
  const isBefore = (stop: HTMLElement) =>
    stop.compareDocumentPosition(control) & Node.DOCUMENT_POSITION_FOLLOWING
  top.before = byKeys.value ? stopsOf(top.element).filter(isBefore) : undefined
}

/** What had the focus may have gone, as a row that was deleted. */
export function noteLoss({ target, relatedTarget }: FocusEvent) {
  if (byKeys.value && !relatedTarget) whenIdle(() => isInSight(target as Element) || moveFocus())
}

let hidden: Element[] = []

/** A reader of the screen passes by all else. Messages are still told, and a tap beside a pop-up still closes it. */
function hideAllBut(element: Element) {
  hidden.forEach(other => other.removeAttribute('aria-hidden'))
  hidden = []
  const ground = element.previousElementSibling
  const stays = (other: Element) =>
    other.matches('[aria-hidden], [role="status"]') || (other === ground && other.matches('.van-overlay'))
  for (let part = element; !part.matches('.page, .phone, body'); part = part.parentElement!) {
    const others = [...part.parentElement!.children].filter(other => other !== part && !stays(other))
    others.forEach(other => other.setAttribute('aria-hidden', 'true'))
    hidden.push(...others)
  }
}
