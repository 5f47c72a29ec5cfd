import { computed, ref } from 'vue'
import { askToLeave } from './form'

/**
 * A sheet that is open from the start: its host has it on the page only as long as it is needed. Whatever closes it, be
 * it the back key or a touch beside it, would take along what has been filled in, so the user is asked first. `done` hears
 * that it is sent, or given up.
 */
export function useFilledSheet(isFilled: () => boolean, done = () => {}) {
  const isOpen = ref(true)
  function close() {
    isOpen.value = false
    done()
  }
  const show = computed({
    get: () => isOpen.value,
    async set() {
      if (!isFilled() || (await askToLeave())) close()
    },
  })
  return { show, close }
}
