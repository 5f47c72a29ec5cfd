import type { Id } from '@/api'
import { buildRoute, onEvent, usePage } from '@/shell'

/** What was filled in on a page when the login ended. Somebody else's login starts the app anew, without it. */
const interrupted = new Map<string, object>()

/**
 * Keeps the fields of a form when the login ends, which closes its page. Whoever logs in again gets back to that page
 * and finds them there: true tells that they have been filled in. Where a page has such a form for each of its records,
 * `id` says which one is meant.
 */
export function useInterrupted(form: object, isUnsent: () => boolean, id: Id = ''): boolean {
  const { row, query } = usePage()
  const route = `${buildRoute(row.path, query)} ${id}`
  const kept = interrupted.get(route)
  interrupted.delete(route)
  Object.assign(form, kept)
  onEvent('userLogOut', () => void (isUnsent() && interrupted.set(route, { ...form })))
  return Boolean(kept)
}
