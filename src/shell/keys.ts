import { onScopeDispose } from 'vue'
import { keepTabInside, noteFocus } from './focus'
import { closeCover } from './pages'

/** The browser itself lets keys tap these. */
const native = 'a[href], button, input, textarea, select, summary'
const controls = ['button', 'checkbox', 'radio', 'switch', 'tab', 'link', 'menuitem']

/** For those who don't touch the phone: keys tap what has the role of a control, and Escape closes what covers a page. */
export function useKeys() {
  window.addEventListener('focusin', noteFocus)
  window.addEventListener('keydown', onKey)
  onScopeDispose(() => {
    window.removeEventListener('focusin', noteFocus)
    window.removeEventListener('keydown', onKey)
  })
}

function onKey(event: KeyboardEvent) {
  const { key, target, repeat, isComposing, keyCode } = event
  // While Chinese is being written, the keys are for that. Safari has ended it by then, and tells it by the number.
  if (event.defaultPrevented || isComposing || keyCode === 229) return
  if (key === 'Escape') closeCover()
  if (key === 'Tab') keepTabInside(event)
  if (key !== 'Enter' && key !== ' ') return
  const control = target as HTMLElement
  if (control.matches(native) || !controls.includes(control.getAttribute('role') ?? '')) return
  // Else the page scrolls.
  event.preventDefault()
  if (!repeat) control.click()
}
