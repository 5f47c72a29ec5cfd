import { onScopeDispose, shallowReactive } from 'vue'
import { byKeys, moveFocus } from './focus'

/**
 * The soft keyboard, which browsers lay over the page: whether it is up, and the pixels that it covers at the lower end.
 * These are none once an iPhone has moved the page up for it.
 */
export function useKeyboard() {
  const keyboard = shallowReactive({ isUp: false, height: 0 })
  const { visualViewport: seen } = window
  if (!seen) return keyboard

  function measure() {
    const { height: visible, scale, offsetTop } = seen!
    // A page that is only magnified shows less of itself, too.
    const taken = Math.round(window.innerHeight - visible * scale)
    keyboard.isUp = taken > 0
    keyboard.height = Math.max(0, Math.round(taken - offsetTop))
  }
  for (const change of ['resize', 'scroll']) {
    seen.addEventListener(change, measure)
    onScopeDispose(() => seen.removeEventListener(change, measure))
  }
  return keyboard
}

/**
 * Takes the keyboard down: the field that is being written in loses the focus. Whoever goes by keys gets it back, unless
 * something else opens.
 */
export function hideKeyboard() {
  const { activeElement } = document
  if (!activeElement?.matches('input, textarea')) return
  ;(activeElement as HTMLElement).blur()
  if (byKeys.value) moveFocus()
}
