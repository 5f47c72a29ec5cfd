import { effectScope, reactive, ref, watch, type Ref } from 'vue'
import type { ChatRecord } from '@/api/records/chat'
import { buyerStorage } from '@/norvane-df/buyerStorage'
import { newOutbox, type Outbox } from '@/util/outbox'

/** What stands in the field of a chat. */
export interface Draft {
  text: string
  /** The message that it answers. */
  quoted?: ChatRecord
}

/** By their names. Somebody else's login starts the app anew, without them. */
const drafts = new Map<string, Draft>()

/** Small phones end the app while its user is elsewhere, so they are also written down, until he logs out. */
const writtenDown = buyerStorage<Record<string, Draft | undefined>>('chatDrafts', { untilLogOut: true })

/** Gives what the buyer has begun to write, so that he finds it again by whichever way he comes back. */
export function keptDraft<Of extends Draft>(name: string, empty: Of): Of {
  const known = drafts.get(name)
  if (known) return known as Of

  const draft = reactive({ ...empty, ...writtenDown.get()?.[name] }) as Of
  drafts.set(name, draft)
  const write = (now: Draft) =>
    writtenDown.set({ ...writtenDown.get(), [name]: now.text || now.quoted ? now : undefined })
  effectScope(true).run(() => watch(() => ({ text: draft.text, quoted: draft.quoted }), write))
  return draft
}

/** What the buyer sends in one conversation. */
interface Mail {
  outbox: Outbox
  /** How many messages are on their way. */
  underway: Ref<number>
}

const mails = new Map<string, Mail>()

/** What was still on its way when the buyer left a conversation is so for its next page, too. */
export function keptMail(conversation: string): Mail {
  const mail = mails.get(conversation) ?? { outbox: newOutbox(), underway: ref(0) }
  mails.set(conversation, mail)
  return mail
}

/** Takes what has been sent out of the field, in which the buyer may have gone on writing. */
export function takeOut(draft: { text: string }, sent: string) {
  if (draft.text.startsWith(sent)) draft.text = draft.text.slice(sent.length)
}
