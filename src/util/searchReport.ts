import type { Id } from '@/api'
import { numericId } from '@/api/codes'
import type { SearchRecord } from '@/api/records/search'
import { quietly } from '@/norvane-df/request'

/** The search that has led a buyer to a goods, as the goods page is opened with it. */
export interface Search {
  searchwords?: string
  goodsIndex?: string | number
}

/** Tells what has come of a search. Nobody waits for it. */
export function reportSearch(
  { searchwords, goodsIndex }: Search,
  goodsId: Id,
  entryType: SearchRecord['entryType'],
) {
  if (!searchwords) return
  // Only the goods page itself tells the first place, 0, from none.
  const isKnown = entryType === 'detail' ? String(goodsIndex ?? '') : Number(goodsIndex)
  const record = {
    goodsId: goodsId ? numericId(goodsId) : undefined,
    searchwords,
    entryType,
    goodsIndex: isKnown ? goodsIndex! : undefined,
  }
  quietly('index.searchRecordAdd', record)
}
