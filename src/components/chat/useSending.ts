import { computed, ref, watch } from 'vue'
import { keepToast } from '@/shell'
import { newOutbox } from '@/util/outbox'
import type { Chat } from './useChat'

interface Sending<Message> {
  chat: Chat<Message>
  /** Ends the doubt about a message, as that of `messageSender` does. */
  settle: (message: Message) => boolean
  /** A message shows whose answer got lost: it needn't be sent any more. */
  onArrived: (message: Message) => void
}

/**
 * Sends the messages of a chat one at a time. A tap while one is on its way does nothing: `sendNow`. Uploaded files wait
 * for the one before them: `sendNext`.
 */
export function useSending<Message>({ chat, settle, onArrived }: Sending<Message>) {
  const outbox = newOutbox()
  const count = ref(0)
  const busy = computed(() => count.value > 0)

  async function sendNext(step: () => Promise<unknown>) {
    count.value += 1
    try {
      await outbox.send(step)
    } catch (failure) {
      keepToast()
      throw failure
    } finally {
      count.value -= 1
    }
  }
  const sendNow = async (step: () => Promise<unknown>) => void (busy.value || (await sendNext(step)))

  watch([() => chat.messages, busy], () => {
    if (!busy.value) chat.messages.filter(settle).forEach(onArrived)
  })

  return { busy, sendNow, sendNext }
}
