import { computed, ref } from 'vue'
import { askToLeave } from './form'

/**
 * A sheet that is open from the start: its host has it on the page only as long as it is needed. Whatever closes it, be
 * it the back key or a touch beside it, would take along what has been filled in, so the user is asked first.
 */
export function useFilledSheet(isFilled: () => boolean) {
  const isOpen = ref(true)
  const close = () => void (isOpen.value = false)
  const show = computed({
    get: () => isOpen.value,
    async set() {
      if (!isFilled() || (await askToLeave())) close()
    },
  })
  return { show, close }
}
