import { computed, reactive, ref } from 'vue'
import type { CartShop } from '@/api/records/purchaseList'
import { useExtStore } from '@/norvane-df/store'
import { entriesOf, type Entry } from './entries'
import {
  endOfEditing,
  isChecked,
  selectable,
  stillTicked,
  tap,
  tickedOnArrival,
  type BoxKind,
  type Keys,
} from './selection'

interface Loaded {
  entries: Entry[]
  /** There is nothing more to load. */
  isWhole: boolean
}

/** What is ticked of the purchase list. It lies in the store, where it outlives the page; only what is loaded can be. */
export function useTicks(loaded: () => Loaded) {
  const ext = useExtStore()
  const editing = ref(false)
  const ticked = computed((): Keys => new Set(ext.checkedList))
  const selection = reactive({ ticked, editing })
  /** The buyer has ticked everything, so the pages that come are ticked, too. */
  let everything = false
  /** What was ticked to be ordered when edit mode began. */
  let toBeOrdered: Keys = new Set()

  /** Without `keys`, what is ticked stays so as far as it still can. */
  function select(keys = ticked.value) {
    const { entries, isWhole } = loaded()
    ext.STE_CHECKEDLIST([...stillTicked(entries, { ticked: keys, editing: editing.value })])
    ext.STE_GOODSTOTAL(isWhole && isChecked(entries, selection))
  }

  return {
    ticked,
    editing,
    renew: () => select(),

    receive(shops: CartShop[], isFirstPage: boolean) {
      const arrived = entriesOf(shops)
      const keys =
        everything && !isFirstPage ? selectable(arrived, editing.value) : tickedOnArrival(arrived, selection)
      select(new Set([...(isFirstPage ? [] : ticked.value), ...keys]))
    },

    tap(kind: BoxKind, tapped: Entry[]) {
      const keys = tap(kind, tapped, loaded().entries, selection)
      if (keys.size < ticked.value.size) everything = false
      select(keys)
    },

    /** Ticks all that there is, also what `load` has yet to bring; or nothing. */
    async tapAll(load: () => unknown) {
      everything = !ext.goodsTotal
      if (!everything) return select(new Set())
      try {
        ext.STE_GOODSTOTAL(true)
        await load()
        select(selectable(loaded().entries, editing.value))
      } catch (error) {
        everything = false
        select()
        throw error
      }
    },

    /** What comes from now on isn't ticked by itself. */
    endAll: () => void (everything = false),

    toggleEditing() {
      editing.value = !editing.value
      if (!editing.value) return select(endOfEditing(loaded().entries, ticked.value, toBeOrdered))
      toBeOrdered = ticked.value
      // All that can be ordered isn't all that can be deleted.
      select()
      everything &&= ext.goodsTotal
    },
  }
}
