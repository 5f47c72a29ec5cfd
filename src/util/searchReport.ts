import type { SearchRecord } from '@/api/records/search'
import { $http } from '@/norvane-df/request'

/** The search that has led a buyer to a goods, as the goods page is opened with it. */
export interface Search {
  searchwords?: string
  goodsIndex?: string | number
}

/** An id from outside as a number, if it is one. */
export function numericId(id: unknown): number | undefined {
  const number = id ? Number(id) : NaN
  return Number.isSafeInteger(number) ? number : undefined
}

/** Tells what has come of a search. Nobody waits for it. */
export function reportSearch(
  { searchwords, goodsIndex }: Search,
  goodsId: unknown,
  entryType: SearchRecord['entryType'],
) {
  if (!searchwords) return
  // Only the goods page itself tells the first place, 0, from none.
  const isKnown = entryType === 'detail' ? String(goodsIndex ?? '') : Number(goodsIndex)
  void $http('index.searchRecordAdd', {
    goodsId: numericId(goodsId),
    searchwords,
    entryType,
    goodsIndex: isKnown ? goodsIndex! : undefined,
  })
}
