/*
 * Fires clicks in close succession at bare elements outside any page or pop-up, and compares
 * whether each reaches its target. The listener and the clock `now` last for the whole file, so
 * each test opens with a tap 1000 ms after the previous one.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { ignoreSecondTaps } from './secondTap'

// Once for the file, as each call adds another listener to the window, with a memory of its own.
beforeAll(ignoreSecondTaps)
beforeEach(() => {
  // Neither element lies in one of the `layers`, so `closest` gives null for both.
  document.body.innerHTML = `
    <button id="first"><i></i></button>
    <div id="other"></div>`
})

const find = (selector: string) => document.querySelector(selector)!

/** Taps after so many milliseconds, and tells whether the tap has arrived. */
function tap(target: Element, after: number, clientX = 100) {
  const event = new MouseEvent('click', { clientX, bubbles: true })
  Object.defineProperty(event, 'timeStamp', { value: (now += after) })
  const arrived = vi.fn<() => void>()
  // A click on the inner element bubbles, but is counted at the element that was tapped.
  target.addEventListener('click', arrived, { once: true })
  target.dispatchEvent(event)
  return arrived.mock.calls.length === 1
}
let now = 0

test.each<[string, string, after: number, x: number, boolean]>([
  ['the same button', '#first i', 100, 100, true],
  ['what has come in its place', '#other', 250, 100, false],
  ['that, after a pause', '#other', 350, 100, true],
  ['that, elsewhere', '#other', 100, 140, true],
  ["a label's field", '#other', 0, 100, true],
])('a second tap on %s', (_, target, after, x, arrives) => {
  expect(tap(find('#first'), 1000)).toBe(true)
  expect(tap(find(target), after, x)).toBe(arrives)
})

test('whoever taps three times hits nothing below a dialog either', () => {
  const dialog = document.body.appendChild(document.createElement('button'))
  expect(tap(dialog, 1000)).toBe(true)
  dialog.remove()
  expect([tap(find('#first'), 200), tap(find('#first'), 200)]).toEqual([false, false])
  expect(tap(find('#first'), 400)).toBe(true)
})
