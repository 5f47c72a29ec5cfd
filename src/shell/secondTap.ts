/** Milliseconds between the two taps of somebody who taps twice where once is enough. */
const pause = 300
/** How far apart the two may be, in pixels. */
const reach = 24

/**
 * A second tap is meant for what the first one hit. When something else has come in its place, such as a page, a
 * pop-up's ground or what lay below a dialog, the tap does nothing.
 */
export function ignoreSecondTaps() {
  let first: MouseEvent | undefined
  let last = 0

  window.addEventListener(
    'click',
    event => {
      const passed = event.timeStamp - last
      last = event.timeStamp
      // A tap on a label is one on its field as well, at the same moment.
      const isSecond = first && passed > 0 && passed < pause && distance(first, event) < reach
      if (!isSecond || controlOf(first!) === controlOf(event)) first = event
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

function controlOf({ target }: MouseEvent) {
  const hit = target as Element
  return hit.closest('button, a, label, [role]') ?? hit
}
