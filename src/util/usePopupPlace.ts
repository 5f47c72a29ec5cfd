import { computed, onScopeDispose, type Ref } from 'vue'
import { addBackKeyHandler, currentPage, usePage } from '@/shell'

/**
 * Where the pop-up of a component goes: into the page itself. Inside a row of a form it would take over the row's
 * looks, and a touch on it would count as one on the row. The back key closes it, and not the page with all that the
 * user has filled in.
 */
export function usePopupPlace(show: Ref<boolean | undefined>) {
  const page = usePage()
  const close = () => {
    if (!show.value || currentPage() !== page) return false
    show.value = false
  }
  onScopeDispose(addBackKeyHandler(close))
  return computed(() => page.scroller?.parentElement)
}
