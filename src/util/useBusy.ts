import { ref } from 'vue'
import { keepToast } from '@/shell'

/**
 * Runs one step at a time: a second tap while the first one's request is under way does nothing. What the user is told
 * of a failure stays until he touches the phone, unless the step begins by itself, `unasked`.
 */
export function useBusy({ unasked = false } = {}) {
  const busy = ref(false)

  async function run(step: () => Promise<unknown>) {
    if (busy.value) return
    busy.value = true
    try {
      await step()
    } catch (failure) {
      if (!unasked) keepToast()
      throw failure
    } finally {
      busy.value = false
    }
  }

  return { busy, run }
}
