import { onScopeDispose, ref } from 'vue'

/** Pixels that the soft keyboard covers at the lower end. Browsers lay it over the page. */
export function useKeyboardHeight() {
  const height = ref(0)
  const { visualViewport: seen } = window
  const measure = () => (height.value = Math.max(0, window.innerHeight - seen!.height - seen!.offsetTop))
  seen?.addEventListener('resize', measure)
  onScopeDispose(() => seen?.removeEventListener('resize', measure))
  return height
}
