import { computed } from 'vue'
import type { Reply } from '@/api'
import { useList } from './useList'

/**
 * One record that a page shows. Loaded like a list of one, it can be asked for again after a failure:
 * `LoadMore` shows the state until the record is there.
 */
export function useRecord<Data>(call: () => Promise<Reply<Data>>) {
  const { rows, state, loadMore } = useList<Data, Reply<Data>>(call, {
    rows: ({ data }) => [data],
    isEnd: () => true,
  })
  return { record: computed(() => rows[0]), state, load: loadMore }
}
