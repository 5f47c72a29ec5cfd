import { onScopeDispose, ref } from 'vue'

/** Pixels that the soft keyboard covers at the lower end, 0 while it is down. Browsers lay it over the page. */
export function useKeyboardHeight() {
  const height = ref(0)
  const { visualViewport: seen } = window
  if (!seen) return height

  function measure() {
    const { height: visible, scale, offsetTop } = seen!
    // A page that is only magnified shows less of itself, too.
    height.value = Math.max(0, Math.round(window.innerHeight - visible * scale - offsetTop))
  }
  for (const change of ['resize', 'scroll']) {
    seen.addEventListener(change, measure)
    onScopeDispose(() => seen.removeEventListener(change, measure))
  }
  return height
}

/** Takes the keyboard down: the field that is being written in loses the focus. */
export function hideKeyboard() {
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur()
}
