/** What a buyer has done with a goods that a search led to. */
export interface SearchRecord {
  goodsId?: number
  searchwords: string
  entryType: 'detail' | 'shopping_cart' | 'buy_now'
  /** Its place among the results. */
  goodsIndex?: string | number
}
