import { effectScope, reactive, watch } from 'vue'
import { buyerStorage } from '@/norvane-df/buyerStorage'
import { buildRoute, usePage } from '@/shell'

/** What stands in the input of each chat, by its address. Somebody else's login starts the app anew, without it. */
const drafts = new Map<string, object>()

/** Small phones end the app while its user is elsewhere, so the texts are also written down, until he logs out. */
const writtenDown = buyerStorage<Record<string, string | undefined>>('chatDrafts', { untilLogOut: true })

/**
 * Gives what the buyer has begun to write in this chat, so that he finds it again after the back key or a login that has
 * ended. What was still on its way when he left goes from it as soon as it has arrived.
 */
export function useDraft<Draft extends { text: string }>(empty: Draft): Draft {
  const { row, query } = usePage()
  const route = buildRoute(row.path, query)
  const known = drafts.get(route)
  if (known) return known as Draft

  const draft = reactive({ ...empty, text: writtenDown.get()?.[route] ?? empty.text }) as Draft
  drafts.set(route, draft)
  const write = (text: string) => writtenDown.set({ ...writtenDown.get(), [route]: text || undefined })
  effectScope(true).run(() => watch(() => draft.text, write))
  return draft
}

/** Takes what has been sent out of the field, in which the buyer may have gone on writing. */
export function takeOut(draft: { text: string }, sent: string) {
  if (draft.text.startsWith(sent)) draft.text = draft.text.slice(sent.length)
}
