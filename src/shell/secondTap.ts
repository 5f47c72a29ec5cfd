/** Milliseconds between the two taps of somebody who taps twice where once is enough. */
const pause = 300
/** How far apart the two may be, in pixels. */
const reach = 24

/**
 * A second tap is meant for what the first one hit. Once that is gone, or has opened another page, the tap would
 * hit whatever came in its place, so it does nothing.
 */
export function ignoreSecondTaps() {
  let first: MouseEvent | undefined
  let last = -Infinity

  window.addEventListener(
    'click',
    event => {
      const isSecond = event.timeStamp - last < pause && first && distance(first, event) < reach
      last = event.timeStamp
      if (!isSecond || isStillThere(first!.target as Element, event.target as Element)) first = event
      else {
        event.preventDefault()
        event.stopImmediatePropagation()
      }
    },
    { capture: true },
  )
}

const distance = (one: MouseEvent, other: MouseEvent) =>
  Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY)

const isStillThere = (tapped: Element, now: Element) =>
  tapped.isConnected && tapped.closest('.page') === now.closest('.page')
