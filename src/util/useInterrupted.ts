import { useUserStore } from '@/norvane-df/store'
import { buildRoute, onEvent, usePage } from '@/shell'

/** What was filled in on a page when the login ended. Somebody else's login starts the app anew, without it. */
const interrupted = new Map<string, object>()

/**
 * Keeps the fields of a form when the login ends, which closes its page. Whoever logs in again gets back to that page
 * and finds them there: true tells that they have been filled in.
 */
export function useInterrupted(form: object, isUnsent: () => boolean): boolean {
  const { row, query } = usePage()
  const route = buildRoute(row.path, query)
  const kept = interrupted.get(route)
  interrupted.delete(route)
  Object.assign(form, kept)
  onEvent('userLogOut', () => {
    if (!isUnsent()) return
    interrupted.set(route, { ...form })
    useUserStore().SET_NAVIGATOR(route)
  })
  return Boolean(kept)
}
