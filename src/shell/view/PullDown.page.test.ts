/*
 * Mounts `PullDown` round a list of one row and plays touches on that row. Two things are watched:
 * whether a move was prevented, which keeps the browser from scrolling, and whether a refresh was
 * asked for. `drag` never lifts the finger, so each test ends the touch itself where that matters.
 */
import { fireEvent } from '@testing-library/dom'
import { createApp, h } from 'vue'
import { expect, onTestFinished, test, vi } from 'vitest'
import PullDown from './PullDown.vue'

function showList() {
  const refresh = vi.fn()
  const host = document.createElement('div')
  const app = createApp(() =>
    h(PullDown, { refreshing: false, onRefresh: refresh }, () => h('ul', h('li', '水磨砂纸'))),
  )
  app.mount(host)
  onTestFinished(() => app.unmount())
  // Found in document order, so the list comes before its row.
  const [list, row] = host.querySelectorAll<HTMLElement>('ul, li')

  /** Moves a finger from one point to the next, and tells whether the browser was kept from scrolling meanwhile. */
  function drag(...points: [x: number, y: number][]) {
    const touches = points.map(([clientX, clientY]) => ({ touches: [{ clientX, clientY }] as never }))
    fireEvent.touchStart(row, touches[0])
    // `fireEvent` returns false when a handler has prevented the event, hence the negation. The
    // first point only starts the touch, so three points give two answers.
    return touches.slice(1).map(touch => !fireEvent.touchMove(row, touch))
  }
  return { drag, refresh, list, row }
}

test('content that is pulled down far enough is renewed once the finger lets go', () => {
  const { drag, refresh, row } = showList()
  expect(drag([100, 100], [101, 104], [110, 220])).toEqual([true, true])
  expect(refresh).not.toHaveBeenCalled()
  fireEvent.touchEnd(row)
  expect(refresh).toHaveBeenCalledOnce()
})

test('the page comes back up although an answer has replaced what the finger was on', () => {
  const { drag, refresh, list, row } = showList()
  drag([100, 100], [100, 220])
  // The row leaves together with its list, so its touchend can no longer bubble up to the host.
  list.remove()
  fireEvent.touchEnd(row)
  expect(refresh).toHaveBeenCalledOnce()
})

// Pulling 40 px down holds the browser back but renews nothing, where 120 px did above. The pull
// that is taken back ends 10 px above its start. The row pushed aside goes 20 px left and 4 down
// at first, and its later 120 px down no longer count as a pull.
test.each<[string, [number, number][], boolean[]]>([
  [
    'too short a pull',
    [
      [100, 100],
      [100, 140],
    ],
    [true],
  ],
  [
    'a pull that is taken back',
    [
      [100, 100],
      [100, 220],
      [100, 90],
    ],
    [true, true],
  ],
  [
    'a row that is pushed aside',
    [
      [200, 100],
      [180, 104],
      [100, 220],
    ],
    [false, false],
  ],
  [
    'a list that is scrolled',
    [
      [100, 300],
      [100, 280],
      [100, 180],
    ],
    [false, false],
  ],
])('%s renews nothing', (_, points, kept) => {
  const { drag, refresh, row } = showList()
  expect(drag(...points)).toEqual(kept)
  fireEvent.touchEnd(row)
  expect(refresh).not.toHaveBeenCalled()
})

test('a magnified page can be moved down to its top', () => {
  // The visible part of the page begins 80 px below its top, so the browser needs the same drag to
  // move it.
  vi.stubGlobal('visualViewport', { offsetTop: 80 })
  onTestFinished(() => void vi.unstubAllGlobals())
  expect(showList().drag([100, 100], [100, 220])).toEqual([false])
})

test('what is scrolled below the finger comes first, and a finger that the phone takes away lets go of nothing', () => {
  const { drag, refresh, list, row } = showList()
  list.scrollTop = 40
  expect(drag([100, 100], [100, 220])).toEqual([false])
  // Back at its top, the same list lets the same drag count as a pull.
  list.scrollTop = 0
  expect(drag([100, 100], [100, 220])).toEqual([true])
  fireEvent.touchCancel(row)
  expect(refresh).not.toHaveBeenCalled()
})
