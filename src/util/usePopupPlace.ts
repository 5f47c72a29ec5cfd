import { computed } from 'vue'
import { usePage } from '@/shell'

/**
 * Where the pop-up of a component goes: into the page itself. Inside a row of a form it would take over the row's
 * looks, and a touch on it would count as one on the row.
 */
export function usePopupPlace() {
  const page = usePage()
  return computed(() => page.scroller?.parentElement)
}
