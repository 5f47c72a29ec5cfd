import { watchEffect, type Ref } from 'vue'
import { addBackKeyHandler, currentPage, usePage } from '@/shell'

/**
 * Lets the back key close what lies over a page, instead of the page with all that is typed there. What was opened last
 * closes first.
 */
export function useBackKeyClose(show: Ref<boolean | undefined>) {
  const page = usePage()
  function close() {
    if (currentPage() !== page) return false
    show.value = false
  }
  watchEffect(onCleanup => {
    if (show.value) onCleanup(addBackKeyHandler(close))
  })
}
