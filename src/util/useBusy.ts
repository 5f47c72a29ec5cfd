import { ref } from 'vue'

/** Runs one step at a time: a second tap while the first one's request is under way does nothing. */
export function useBusy() {
  const busy = ref(false)

  async function run(step: () => Promise<unknown>) {
    if (busy.value) return
    busy.value = true
    try {
      await step()
    } finally {
      busy.value = false
    }
  }

  return { busy, run }
}
