import { computed, ref } from 'vue'
import { keepToast } from '@/shell'
import { newOutbox } from '@/util/outbox'

/**
 * Sends the messages of a chat one at a time. A tap while one is on its way does nothing: `sendNow`. Uploaded files wait
 * for the one before them: `sendNext`.
 */
export function useSending() {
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

  return { busy, sendNow, sendNext }
}
