import { effectScope, reactive, ref, watch, type Ref } from 'vue'
import { buyerStorage } from '@/norvane-df/buyerStorage'
import { newOutbox, type Outbox } from '@/util/outbox'

/** What the buyer writes in one conversation. */
interface Writing<Draft> {
  /** What stands in its field. */
  draft: Draft
  outbox: Outbox
  /** How many messages are on their way. */
  underway: Ref<number>
}

/** By the names of the conversations. Somebody else's login starts the app anew, without it. */
const writings = new Map<string, Writing<object>>()

/** Small phones end the app while its user is elsewhere, so the texts are also written down, until he logs out. */
const writtenDown = buyerStorage<Record<string, string | undefined>>('chatDrafts', { untilLogOut: true })

/**
 * Gives what the buyer has begun to write in a conversation, so that he finds it again by whichever way he comes back.
 * What was still on its way when he left is so for the next page, too, and goes from the field once it has arrived.
 */
export function keptWriting<Draft extends { text: string }>(name: string, empty: Draft): Writing<Draft> {
  const known = writings.get(name)
  if (known) return known as Writing<Draft>

  const draft = reactive({ ...empty, text: writtenDown.get()?.[name] ?? empty.text }) as Draft
  const writing = { draft, outbox: newOutbox(), underway: ref(0) }
  writings.set(name, writing)
  const write = (text: string) => writtenDown.set({ ...writtenDown.get(), [name]: text || undefined })
  effectScope(true).run(() => watch(() => draft.text, write))
  return writing
}

/** Takes what has been sent out of the field, in which the buyer may have gone on writing. */
export function takeOut(draft: { text: string }, sent: string) {
  if (draft.text.startsWith(sent)) draft.text = draft.text.slice(sent.length)
}
