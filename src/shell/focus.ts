import { watch } from 'vue'
import { whenIdle } from './idle'

/** A page, or what has opened above it. */
interface Layer {
  element: HTMLElement
  /** What had the focus last, which comes back to it. */
  last?: HTMLElement
}

/** The latest stands last. */
const layers: Layer[] = []

/** Where the focus belongs. What lies outside the pages covers all of them. */
function topLayer() {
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

/** Holds the focus as long as there is an element, and its component. */
export const useFocus = (element: () => HTMLElement | null | undefined | false) =>
  watch(element, (element, _, onCleanup) => void (element && onCleanup(holdFocus(element))), {
    flush: 'post',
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
    const { element, last } = top
    if (element.contains(document.activeElement)) return
    // A field would bring the keyboard with it.
    const comesBack = last?.isConnected && !last.matches('input, textarea')
    const target = comesBack ? last : startOf(element)
    target.focus({ preventScroll: true })
  })
}

export function noteFocus({ target }: FocusEvent) {
  const top = topLayer()
  if (top?.element.contains(target as Node)) top.last = target as HTMLElement
}

/** What scrolls by keys, or tells its name, and then leads to the first control. */
function startOf(element: HTMLElement) {
  const isDialog = element.matches('[role="dialog"]')
  const start = isDialog ? element : element.querySelector<HTMLElement>('.scroller, [role="dialog"]')
  if (!start) return element
  if (start.tabIndex < 0) start.tabIndex = -1
  if (!start.matches('.scroller, [aria-label]')) nameByHeading(start)
  return start
}

let count = 0

function nameByHeading(dialog: Element) {
  const heading = dialog.querySelector('h1, h2, h3')
  if (!heading) return
  heading.id ||= `heading-${++count}`
  dialog.setAttribute('aria-labelledby', heading.id)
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

const focusable = 'a[href], button:enabled, input:enabled, textarea:enabled, [tabindex]'

/** Lets the Tab key go round in what covers the page. */
export function keepTabInside(event: KeyboardEvent) {
  const element = topLayer()?.element
  if (!element || element.matches('.page')) return
  const stops = [...element.querySelectorAll<HTMLElement>(focusable)].filter(
    stop => stop.tabIndex >= 0 && stop.getClientRects().length,
  )
  if (event.shiftKey) stops.reverse()
  const { activeElement } = document
  const isInside = element.contains(activeElement) && !(event.shiftKey && activeElement === element)
  if (isInside && activeElement !== stops.at(-1)) return
  event.preventDefault()
  stops[0]?.focus()
}
