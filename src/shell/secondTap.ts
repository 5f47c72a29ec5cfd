/** Milliseconds between the two taps of somebody who taps twice where once is enough. */
const pause = 300
/** How far apart the two may be, in pixels. */
const reach = 24

/** What can come in another one's place: the next row in that of a deleted one, another tab of a row that moves. */
const layers = '.page, .window, .van-overlay, .van-popup, .van-swipe-cell, [role="dialog"], nav > button'
/** What has done its work at one tap: a second one would buy twice, or undo it. */
const once = '.van-button, .once'

/**
 * A second tap is meant for the page, pop-up, dialog or row that the first one hit. When another one lies there by then,
 * the tap does nothing. It counts on what is tapped time and again, such as a plus.
 */
export function ignoreSecondTaps() {
  let first = { clientX: 0, clientY: 0, layer: null as Element | null }
  let last = -Infinity

  window.addEventListener(
    'click',
    event => {
      const { target, timeStamp, clientX, clientY, detail } = event
      const isByFinger = detail > 0
      if (!isByFinger) return
      const layer = (target as Element).closest(layers)
      const isSecond =
        timeStamp - last < pause && Math.hypot(clientX - first.clientX, clientY - first.clientY) < reach
      last = timeStamp
      const counts = layer === first.layer && !(target as Element).closest(once)
      if (!isSecond || counts) first = { clientX, clientY, layer }
      else {
        event.preventDefault()
        event.stopImmediatePropagation()
      }
    },
    { capture: true },
  )
}
