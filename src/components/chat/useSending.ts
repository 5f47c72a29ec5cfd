import { computed, watch } from 'vue'
import { takeBackLoss } from '@/norvane-df/request/failures'
import { keepToast } from '@/shell'
import { keptDraft, keptMail, type Draft } from './keptWriting'
import type { Chat } from './useChat'

interface Sending<Message, Form> {
  chat: Chat<Message>
  /** The draft's, as `messageSender` has it. */
  name: string
  /** Several drafts may belong to one. */
  conversation?: string
  /** Ends the doubt about a message, as that of `messageSender` does. */
  settle: (message: Message) => boolean
  /** A message shows whose answer got lost: it needn't be sent any more. */
  onArrived: (message: Message) => void
  /** What stands in the field before anything is written. */
  empty: Form
}

/**
 * Keeps what the buyer writes in a chat as its `form`, and sends the messages one at a time. A tap while one is on its way
 * does nothing: `sendNow`. Uploaded files wait for the one before them: `sendNext`.
 */
export function useSending<Message, Form extends Draft>(sending: Sending<Message, Form>) {
  const { chat, name, conversation = name, settle, onArrived, empty } = sending
  const form = keptDraft(name, empty)
  const { outbox, underway } = keptMail(conversation)
  const busy = computed(() => underway.value > 0)

  async function sendNext(step: () => Promise<unknown>) {
    underway.value += 1
    try {
      await outbox.send(step)
    } catch (failure) {
      keepToast()
      throw failure
    } finally {
      underway.value -= 1
    }
  }
  const sendNow = async (step: () => Promise<unknown>) => void (busy.value || (await sendNext(step)))

  watch([() => chat.messages, busy], () => {
    if (busy.value) return
    const arrived = chat.messages.filter(settle)
    arrived.forEach(onArrived)
    if (arrived.length) takeBackLoss()
  })
  // What an earlier page of this chat is still sending shows there alone.
  if (busy.value) watch(busy, () => chat.latest('never').catch(() => {}), { once: true })

  return { form, busy, sendNow, sendNext }
}
