import { computed, inject } from 'vue'
import { usePage } from './lifecycle'
import { currentPage } from './pages'
import { topWindow, windowKey } from './windows'

/** What the calling part lies in: an overlay window, or else the page itself. What opens there belongs to it. */
export function useLayer() {
  const page = usePage()
  const window = inject(windowKey, undefined)
  const cover = window?.row.floats ? undefined : window
  return {
    /** What opens is drawn into this. */
    element: computed(() => (window ? window.element : page.scroller?.parentElement)),
    /** A hidden window takes along what is open in it. */
    isShown: () => window?.shown !== false,
    /** Nothing else covers it, so that the back key means what is open in it. */
    isOnTop: () => currentPage() === page && topWindow(page) === cover,
  }
}
