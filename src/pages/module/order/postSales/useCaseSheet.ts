import { computed, type Ref } from 'vue'
import type { AftersalesOrder } from '@/api/records/aftersales'
import { askToLeave } from '@/util/form'

/**
 * Whether a sheet is open: as long as it has a case. Whatever closes it, be it the back key or a touch beside it, would
 * take along what has been filled in, so the user is asked first.
 */
export const useCaseSheet = (item: Ref<AftersalesOrder | undefined>, isFilled: () => boolean) =>
  computed({
    get: () => Boolean(item.value),
    async set(isOpen) {
      if (!isOpen && (!isFilled() || (await askToLeave()))) item.value = undefined
    },
  })
