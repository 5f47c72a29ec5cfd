import type { Id } from '../../src/api'
import { goods, goodsIn, type Goods } from '../seed/catalogue'
import { isNew, reductionOf } from '../seed/promotions'
import { ownCategoryIds } from '../seed/shopTrees'
import { draw } from '../seed/shuffle'
import { findByWords, priceFor } from './words'

export type Order = 'asc' | 'desc'

/** What lists of goods are narrowed down and ordered by. Whatever is empty doesn't count. */
export interface GoodsQuery {
  /** A category of any rank. */
  goodsCategoryId?: unknown
  /** It is one of a shop's own. */
  isSellerClass?: unknown
  /** Of these, one is enough. */
  goodsCategoryIdList?: Id[] | null
  filterRank1GoodsCategoryIdList?: Id[] | null
  words?: string | null
  brandList?: string | string[] | null
  minSalePrice?: string | number | null
  maxSalePrice?: string | number | null
  /** The largest minimum order. */
  startWholesale?: string | number | null
  /** A shop's goods, those that its full reduction counts, or these only. */
  sellerId?: string | number | null
  reduceActivityId?: string | number | null
  appointGoodsIdList?: (string | number)[] | null
  salesAsc?: Order | null
  priceAsc?: Order | null
  createDateAsc?: Order | null
  totalBrowseAsc?: Order | null
}

/** The goods that a query leaves, in its order. Every list of goods goes through here. */
export function searchGoods(query: GoodsQuery, among = goods): Goods[] {
  const { words, minSalePrice, maxSalePrice, startWholesale, sellerId } = query
  const brands = [query.brandList ?? []].flat().filter(Boolean)
  const ofShop = Number(query.isSellerClass) ? ownCategoryIds(Number(query.goodsCategoryId)) : undefined
  const goodsCategoryId = ofShop ? undefined : query.goodsCategoryId
  const categories = ofShop ?? query.goodsCategoryIdList ?? query.filterRank1GoodsCategoryIdList ?? []
  const goodsIds = (query.appointGoodsIdList ?? []).map(Number)
  const found = (goodsCategoryId ? goodsIn(goodsCategoryId, among) : among).filter(
    item =>
      (!brands.length || brands.includes(item.brand)) &&
      (!categories.length || categories.some(id => item.categoryIds.includes(Number(id)))) &&
      (!goodsIds.length || goodsIds.includes(item.goodsId)) &&
      (!sellerId || item.shop.id === Number(sellerId)) &&
      (!query.reduceActivityId || reductionOf(item)) &&
      (!minSalePrice || priceFor(item, words) >= Number(minSalePrice)) &&
      (!maxSalePrice || priceFor(item, words) <= Number(maxSalePrice)) &&
      (!startWholesale || item.skus[0].startWholesale <= Number(startWholesale)),
  )
  return ordered(words?.trim() ? findByWords(words, found) : found, query)
}

const measures = {
  salesAsc: ({ sales }: Goods) => sales,
  priceAsc: (item: Goods, { words }: GoodsQuery) => priceFor(item, words),
  createDateAsc: (item: Goods) => Number(isNew(item)) + draw(item.goodsId, 5) / 2 ** 32,
  totalBrowseAsc: ({ goodsId, sales }: Goods) => sales + (draw(goodsId, 6) % 5000),
}

function ordered(found: Goods[], query: GoodsQuery) {
  for (const [field, measure] of Object.entries(measures)) {
    const order = query[field as keyof typeof measures]
    if (order)
      return found.sort(
        (one, other) => (order === 'asc' ? 1 : -1) * (measure(one, query) - measure(other, query)),
      )
  }
  return found
}
