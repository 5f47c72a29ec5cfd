import { onScopeDispose, type Ref } from 'vue'
import { addBackKeyHandler, currentPage, usePage } from '@/shell'

/** Lets the back key close an open pop-up, instead of the page below it with all that is typed there. */
export function useBackKeyClose(show: Ref<boolean | undefined>) {
  const page = usePage()
  const close = () => {
    if (!show.value || currentPage() !== page) return false
    show.value = false
  }
  onScopeDispose(addBackKeyHandler(close))
}
