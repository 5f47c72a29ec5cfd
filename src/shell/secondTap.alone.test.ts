/*
 * Checks which clicks get past the window listener of `ignoreSecondTaps`, on a page with buttons,
 * rows, tabs and a pop-up. That listener remembers the last tap from one test to the next, while
 * the markup is drawn anew. Each test therefore starts with a tap 1000 ms later, well past the
 * pause of 300 ms.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { ignoreSecondTaps } from './secondTap'

beforeAll(ignoreSecondTaps)
beforeEach(() => {
  document.body.innerHTML = `
    <section class="page">
      <button id="plus"></button>
      <button id="redrawn"></button>
      <button class="van-button"><span></span></button>
      <div class="van-swipe-cell"><button id="delete"></button></div>
      <div class="van-swipe-cell" id="below"><p></p></div>
      <nav><button id="first-tab"></button><button id="next-tab"></button></nav>
      <div class="van-overlay"></div>
      <div class="van-popup"><button></button></div>
    </section>
    <section class="page" id="next"><p></p></section>`
})

const find = (selector: string) => document.querySelector(selector)!

/** Taps after so many milliseconds, and tells whether the tap has arrived. */
function tap(target: Element, after: number, clientX = 100) {
  // A `detail` of 1 marks a tap by finger; at the default of 0 the listener lets a click pass
  // unexamined.
  const event = new MouseEvent('click', { clientX, bubbles: true, detail: 1 })
  // An event's `timeStamp` can't be assigned, so an own property has to cover it.
  Object.defineProperty(event, 'timeStamp', { value: (now += after) })
  const arrived = vi.fn<() => void>()
  target.addEventListener('click', arrived, { once: true })
  target.dispatchEvent(event)
  return arrived.mock.calls.length === 1
}
let now = 0

// A second tap comes within 300 ms and 24 px: 350 is too late, and 140 lies 40 px from the first
// tap's 100.
test.each<[string, string, after: number, x: number, boolean]>([
  ['the same button', '#plus', 100, 100, true],
  ['a button that buys', '.van-button span', 100, 100, false],
  ['that, after a pause', '.van-button span', 350, 100, true],
  ['the page that has come', '#next p', 250, 100, false],
  ['the ground of a pop-up that has come', '.van-overlay', 100, 100, false],
  ['a button in it', '.van-popup button', 100, 100, false],
  ['the same button in it, after a pause', '.van-popup button', 350, 100, true],
  ['that, elsewhere', '.van-popup button', 100, 140, true],
])('a second tap on %s', (_, target, after, x, arrives) => {
  expect(tap(find('#plus'), 1000)).toBe(true)
  expect(tap(find(target), after, x)).toBe(arrives)
})

test('every tap on a button counts, however often it is drawn anew', () => {
  expect(tap(find('#plus'), 1000)).toBe(true)
  find('#plus').remove()
  expect([tap(find('#redrawn'), 100), tap(find('#redrawn'), 100)]).toEqual([true, true])
})

test('a row that moves up in place of a deleted one is not hit', () => {
  expect(tap(find('#delete'), 1000)).toBe(true)
  find('.van-swipe-cell').remove()
  // The listener still holds the removed row as the layer of the first tap, and this paragraph
  // lies in another.
  expect(tap(find('#below p'), 100)).toBe(false)
})

test('a row of tabs that moves under the thumb keeps the one that was tapped', () => {
  expect(tap(find('#first-tab'), 1000)).toBe(true)
  // Each button right inside a nav is a layer of its own.
  expect(tap(find('#next-tab'), 200)).toBe(false)
})

test('whoever taps three times hits nothing below a pop-up either', () => {
  expect(tap(find('.van-popup button'), 1000)).toBe(true)
  find('.van-popup').remove()
  // A dropped tap still renews the time: the second of these comes 400 ms after the first tap, but
  // only 200 after the dropped one.
  expect([tap(find('#plus'), 200), tap(find('#plus'), 200)]).toEqual([false, false])
  expect(tap(find('#plus'), 400)).toBe(true)
})
