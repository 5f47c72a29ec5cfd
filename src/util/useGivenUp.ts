import type { Id } from '@/api'
import { isSameId } from '@/api/codes'
import type { List } from '@/norvane-df/useList'
import { onEvent } from '@/shell'

/**
 * Takes a row out of its list when the buyer gives up on another page what it shows. Who thinks better of it there
 * finds it in the list again.
 */
export function useGivenUp<Row>(
  event: 'goodsKept' | 'shopFollowed' | 'usedGoodsKept' | 'usedSellerFollowed',
  list: List<Row>,
  idOf: (row: Row) => Id,
) {
  const gone = new Set<string>()
  onEvent(event, (id, stays) => {
    const row = list.rows.find(shown => isSameId(idOf(shown), id))
    if (stays && gone.delete(String(id))) void list.reload()
    if (stays || !row) return
    gone.add(String(id))
    void list.remove(list.keyOf(row))
  })
}
