import type { Id } from '@/api'
import type { ShopGoodsQuery, ShopRankCategory } from '@/api/records/shop'

/** Which goods of a shop a page is opened for. `null` stands for a value that was given as nothing. */
export interface ShopGoodsWanted {
  goodsCategoryId?: string | null
  isSellerClass?: string | null
  reduceActivityId?: string | null
  /** Only these: those that a gift comes with. */
  appointGoodsIdList?: Id[]
}

/** As a number, and nothing at all as null. */
const flag = (value: unknown) => (value === undefined ? null : Number(value))

export const firstQuery = (
  sellerId: string,
  { isSellerClass, ...wanted }: ShopGoodsWanted,
): ShopGoodsQuery => ({ sellerId, ...wanted, isSellerClass: flag(isSellerClass) })

export const ofCategory = (
  query: ShopGoodsQuery,
  { goodsCategoryId, noSeller }: ShopRankCategory,
): ShopGoodsQuery => ({ ...query, goodsCategoryId, isSellerClass: flag(noSeller) })

/** Words are looked for in all categories. */
export const withWords = (query: ShopGoodsQuery, words: string): ShopGoodsQuery => ({
  ...query,
  words,
  goodsCategoryId: null,
})

/** Some callers write down what they don't know. */
const known = (value?: string) => (value === 'undefined' ? null : value)

/** What the address of the page with a shop's offers asks for. */
export const wantedBy = (query: { [Name in string]?: string }): ShopGoodsWanted => ({
  goodsCategoryId: known(query.goodsCategoryId),
  isSellerClass: known(query.isSellerClass),
  reduceActivityId: known(query.reduceActivityId),
})
