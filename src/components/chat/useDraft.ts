import { reactive } from 'vue'
import { buildRoute, usePage } from '@/shell'

/** What stands in the input of each chat, by its address. Somebody else's login starts the app anew, without it. */
const drafts = new Map<string, object>()

/**
 * Gives what the buyer has begun to write in this chat, so that he finds it again after the back key or a login that has
 * ended. What was still on its way when he left goes from it as soon as it has arrived.
 */
export function useDraft<Draft extends object>(empty: Draft): Draft {
  const { row, query } = usePage()
  const route = buildRoute(row.path, query)
  const draft = drafts.get(route) ?? reactive(empty)
  drafts.set(route, draft)
  return draft as Draft
}
