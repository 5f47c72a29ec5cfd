import { computed, type Ref } from 'vue'
import { usePage } from '@/shell'
import { useBackKeyClose } from './useBackKeyClose'

/**
 * Where the pop-up of a component goes: into the page itself. Inside a row of a form it would take over the row's
 * looks, and a touch on it would count as one on the row. The back key closes it while it shows.
 */
export function usePopupPlace(show: Ref<boolean | undefined>) {
  const page = usePage()
  useBackKeyClose(show)
  return computed(() => page.scroller?.parentElement)
}
