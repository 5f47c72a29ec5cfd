import { computed } from 'vue'
import { askToLeave } from './form'

/**
 * What a sheet binds to `show` that is open as long as its host has it on the page. Whatever closes it, be it the back
 * key or a touch beside it, would take along what has been filled in, so the user is asked first.
 */
export const useFilledSheet = (isFilled: () => boolean, close: () => void) =>
  computed({
    get: () => true,
    async set() {
      if (!isFilled() || (await askToLeave())) close()
    },
  })
