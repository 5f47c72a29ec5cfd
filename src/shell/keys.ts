import { onScopeDispose } from 'vue'
import { feedback } from './feedback'
import { byKeys, noteFocus, noteLoss, topLayer } from './focus'
import { closeCover } from './pages'
import { uncover } from './stops'
import { steerTab } from './tabKey'

/** The browser itself lets keys tap these. */
const native = 'a[href], button, summary'
const controls = ['button', 'checkbox', 'radio', 'switch', 'tab', 'link', 'menuitem']

/** For those who don't touch the phone: keys tap what has the role of a control, and Escape closes what covers a page. */
export function useKeys() {
  listen('focusin', noteFocus)
  listen('focusout', noteLoss)
  listen('keydown', onKey)
  listen('pointerdown', () => noteKeys(false), true)
}

function listen<Name extends keyof WindowEventMap>(
  name: Name,
  step: (event: WindowEventMap[Name]) => void,
  capture = false,
) {
  window.addEventListener(name, step, capture)
  onScopeDispose(() => window.removeEventListener(name, step, capture))
}

/** Soft keyboards have no Tab key: whoever presses it goes by keys. */
function noteKeys(areUsed: boolean) {
  byKeys.value = areUsed
  document.documentElement.classList.toggle('by-keys', areUsed)
}

function onKey(event: KeyboardEvent) {
  const { key, target, repeat, isComposing, keyCode } = event
  // While Chinese is being written, the keys are for that. Safari has ended it by then, and tells it by the number.
  if (isComposing || keyCode === 229) return
  if (key === 'Tab') {
    noteKeys(true)
    // Whoever has an order of his own has moved the focus already.
    if (!event.defaultPrevented) steerTab(event)
    setTimeout(() => uncover(document.activeElement))
  }
  if (event.defaultPrevented) return
  if (key === 'Escape' && !repeat) closeCover()
  if (key !== 'Enter' && key !== ' ') return
  const control = target as HTMLElement
  const isNative = control.matches(native)
  if (!isNative && !controls.includes(control.getAttribute('role') ?? '')) return
  // A held key would tap a button again and again. Nothing else keeps a key from what is covered, or is about to go.
  const isMeant = !repeat && !feedback.notice?.mask && topLayer()?.element.contains(control) !== false
  if (isNative && isMeant) return
  // Else the page scrolls.
  event.preventDefault()
  if (isMeant) control.click()
}
