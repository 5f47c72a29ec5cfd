/*
 * Picks the goods that meet every condition set in a query, then sorts them by sales or price if
 * asked. Conditions left empty let everything through, and the result is a new array, so the list
 * searched keeps its order.
 */
import { goods, goodsIn, type Goods } from './seed/catalogue'

export type Order = 'asc' | 'desc'

/** What lists of goods are narrowed down and ordered by. Whatever is empty doesn't count. */
export interface GoodsQuery {
  /** A category of any rank. */
  goodsCategoryId?: unknown
  /** Of these, one is enough. */
  goodsCategoryIdList?: number[] | null
  words?: string | null
  brandList?: string | string[] | null
  minSalePrice?: string | number | null
  maxSalePrice?: string | number | null
  /** The largest minimum order. */
  startWholesale?: string | number | null
  salesAsc?: Order | null
  priceAsc?: Order | null
}

export function searchGoods(query: GoodsQuery, among = goods): Goods[] {
  const { goodsCategoryId, goodsCategoryIdList, minSalePrice, maxSalePrice, startWholesale } = query
  // "M4 / Bolt" becomes "m4" and "bolt"; both must occur in the title or number.
  const words =
    query.words
      ?.toLowerCase()
      .split(/[\s/]+/)
      .filter(Boolean) ?? []
  // One brand, a list or null all become a list.
  const brands = [query.brandList ?? []].flat().filter(Boolean)
  const found = (goodsCategoryId ? goodsIn(goodsCategoryId, among) : among).filter(
    ({ title, spuCode, brand, price, categoryIds, skus }) =>
      words.every(word => `${title} ${spuCode}`.toLowerCase().includes(word)) &&
      (!brands.length || brands.includes(brand)) &&
      (!goodsCategoryIdList?.length || goodsCategoryIdList.some(id => categoryIds.includes(id))) &&
      (!minSalePrice || price >= Number(minSalePrice)) &&
      (!maxSalePrice || price <= Number(maxSalePrice)) &&
      (!startWholesale || skus[0].startWholesale <= Number(startWholesale)),
  )
  return ordered(found, query)
}

function ordered(found: Goods[], { salesAsc, priceAsc }: GoodsQuery) {
  // Sales win if both orders are given. "desc" counts as set too: the field's name doesn't fix the
  // direction.
  if (salesAsc) return found.sort((one, other) => sign(salesAsc) * (one.sales - other.sales))
  if (priceAsc) return found.sort((one, other) => sign(priceAsc) * (one.price - other.price))
  return found
}

const sign = (order: Order) => (order === 'asc' ? 1 : -1)
