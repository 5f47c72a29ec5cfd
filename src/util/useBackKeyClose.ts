import { watch, watchEffect, type Ref } from 'vue'
import { addBackKeyHandler, useLayer } from '@/shell'

/**
 * Lets the back key close what lies over a page or an overlay window, instead of that with all that is typed there. What
 * was opened last closes first. What is open in a window closes with it. With `keepsOnBack` only Escape closes it, and the
 * back key is left to others.
 */
export function useBackKeyClose(show: Ref<boolean | undefined>, { keepsOnBack = false } = {}) {
  const layer = useLayer()
  function close(byEscape: boolean) {
    if (!layer.isOnTop() || (keepsOnBack && !byEscape)) return false
    show.value = false
  }
  watchEffect(onCleanup => {
    if (show.value) onCleanup(addBackKeyHandler(close))
  })
  watch(layer.isShown, isShown => {
    if (!isShown && show.value) show.value = false
  })
}
