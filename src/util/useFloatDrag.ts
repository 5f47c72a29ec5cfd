/*
 * Turns the touches on a small window into new places for it. `touchstart` notes the finger's
 * point, and each accepted move adds the distance from the last followed point to the last place,
 * then styles the window with the result. The size stays that of `start`.
 */
import { hideKeyboard, styleWindow, useLayer, usePage, type WindowId } from '@/shell'
import { movedPlace, type FloatWindow } from './floatPlace'

/**
 * Least milliseconds between two moves. What is skipped in between isn't lost, as the next step is
 * measured from the last followed point.
 */
const interval = 100

/** Has a finger drag a small window, from within it. */
export function useFloatDrag(id: WindowId, start: FloatWindow) {
  const page = usePage()
  const { element: phone } = useLayer()
  let { place } = start
  /** The point that the window has followed the finger to, and when. */
  let followed = { x: 0, y: 0, time: 0 }
  let way = { x: 0, y: 0 }

  function follow({ clientX: x, clientY: y }: Touch) {
    const by = { x: x - followed.x, y: y - followed.y }
    way = { x: way.x + by.x, y: way.y + by.y }
    followed = { x, y, time: Date.now() }
    const { clientWidth: width, clientHeight: height } = phone.value!
    place = movedPlace({ ...start, place }, by, { width, height })
    const lengths = { ...place, width: start.width, height: start.height }
    const style = Object.fromEntries(Object.entries(lengths).map(([name, length]) => [name, `${length}px`]))
    styleWindow(id, style, page)
  }

  return {
    touchstart({ touches: [touch, second] }: TouchEvent) {
      if (second) return
      // With time 0 the first move is followed at once, without waiting for the interval.
      followed = { x: touch.clientX, y: touch.clientY, time: 0 }
      way = { x: 0, y: 0 }
      hideKeyboard()
    },
    touchmove({ changedTouches: [touch, second] }: TouchEvent) {
      if (!second && Date.now() - followed.time >= interval) follow(touch)
    },
    touchend({ changedTouches: [touch] }: TouchEvent) {
      if (Math.abs(way.x) > 1 && Math.abs(way.y) > 1) follow(touch)
    },
  }
}
