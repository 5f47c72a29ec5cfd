import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { ignoreSecondTaps } from './secondTap'

beforeAll(ignoreSecondTaps)
beforeEach(() => {
  document.body.innerHTML = `
    <section class="page"><button>保存</button><button>取消</button></section>
    <section class="page"><button>删除</button></section>`
})

const button = (index: number) => document.querySelectorAll('button')[index]

/** Tells whether the tap has arrived. */
function tap(target: Element, { clientX = 100, after = 0 } = {}) {
  const event = new MouseEvent('click', { clientX, bubbles: true })
  Object.defineProperty(event, 'timeStamp', { value: (now += after) })
  const arrived = vi.fn<() => void>()
  target.addEventListener('click', arrived, { once: true })
  target.dispatchEvent(event)
  return arrived.mock.calls.length === 1
}
let now = 0

test.each<[string, () => Element, object, boolean]>([
  ['the same button', () => button(0), { after: 100 }, true],
  ['another button of the page', () => button(1), { after: 100 }, true],
  ['the page that the first tap has opened', () => button(2), { after: 250 }, false],
  ['that page, after a pause', () => button(2), { after: 350 }, true],
  ['that page, in another place', () => button(2), { after: 100, clientX: 140 }, true],
])('a second tap on %s', (_, target, how, arrives) => {
  expect(tap(button(0), { after: 1000 })).toBe(true)
  expect(tap(target(), how)).toBe(arrives)
})

test('whoever taps three times hits nothing below a dialog either', () => {
  const dialog = document.body.appendChild(document.createElement('button'))
  expect(tap(dialog, { after: 1000 })).toBe(true)
  dialog.remove()
  expect([tap(button(1), { after: 200 }), tap(button(1), { after: 200 })]).toEqual([false, false])
  expect(tap(button(1), { after: 400 })).toBe(true)
})
