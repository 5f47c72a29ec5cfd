import { computed, reactive, ref, watch } from 'vue'
import type { List } from '@/norvane-df/useList'

/**
 * The rows of a list that the user ticks in edit mode, to do something with all of them at once. A row that is loaded
 * anew isn't ticked any more. `PickBox` draws its box, `TickBar` the one for all.
 */
export function usePicking<Row extends object>(list: List<Row>, editing = ref(false)) {
  const ticked = reactive(new Set<object>())
  watch(editing, () => ticked.clear())

  const has = (row: Row) => ticked.has(row)
  const isAll = computed(
    () => list.rows.length > 0 && ticked.size >= list.rows.length && list.rows.every(has),
  )

  function tap(row: Row) {
    if (!ticked.delete(row)) ticked.add(row)
  }

  function tapAll() {
    if (isAll.value) ticked.clear()
    else for (const row of list.rows) ticked.add(row)
  }

  return reactive({ editing, isAll, has, tap, tapAll, rows: () => list.rows.filter(has) })
}

export interface Picking<Row> {
  editing: boolean
  has(row: Row): boolean
  tap(row: Row): void
}
