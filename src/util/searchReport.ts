import type { SearchRecord } from '@/api/records/search'
import { $http } from '@/norvane-df/request'

/** The search that has led a buyer to a goods, as the goods page is opened with it. */
export interface Search {
  searchwords?: string
  goodsIndex?: string | number | null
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
  const position = Number(goodsIndex) ? goodsIndex! : undefined
  void $http('index.searchRecordAdd', {
    goodsId: numericId(goodsId),
    searchwords,
    entryType,
    goodsIndex: position,
  })
}
