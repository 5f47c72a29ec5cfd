/*
 * Narrows all goods to those of one shop, and if asked to one reduction or to certain ids.
 * searchGoods then applies the query to these, and an order by novelty or browsing is laid over
 * its result.
 */
import type { ShopGoodsQuery } from '../src/api/records/shop'
import { searchGoods } from './search'
import { findGoods, goods, type Goods } from './seed/catalogue'
import { newArrivals, reductionOf } from './seed/promotions'
import { ownCategoryIds } from './seed/shopTrees'
import { draw } from './seed/shuffle'

/** A shop's goods, as its pages ask for them. */
export function shopGoods(query: Partial<ShopGoodsQuery>): Goods[] {
  const { sellerId, goodsCategoryId, isSellerClass, reduceActivityId, appointGoodsIdList } = query
  // Where this is undefined, goods aren't narrowed by reduction at all.
  const reduction = reductionIn(reduceActivityId)
  const among = goods.filter(
    item =>
      item.shop.id === Number(sellerId) &&
      (!reduction || reductionOf(item) === reduction) &&
      (!appointGoodsIdList || appointGoodsIdList.includes(item.goodsId)),
  )
  // A shop's own tree has ids that the market doesn't know, so the market's categories behind them
  // are searched instead. Spread after the query, these fields replace its own.
  const inTree =
    goodsCategoryId && isSellerClass
      ? { goodsCategoryId: null, goodsCategoryIdList: ownCategoryIds(Number(goodsCategoryId)) }
      : {}
  const found = searchGoods({ ...query, ...inTree }, among)
  // Ranks are 1 and 0, and the sort is stable: new arrivals come first, and both groups keep the
  // order of the search.
  if (query.createDateAsc) return by(found, item => Number(newArrivals.includes(item)))
  if (query.totalBrowseAsc) return by(found, ({ goodsId }) => draw(goodsId, 6))
  return found
}

const reductionIn = (goodsId: unknown) => {
  const item = findGoods(goodsId)
  return item && reductionOf(item)
}

/**
 * Highest rank first, in a new array; the one passed in stays as it is.
 */
const by = (found: Goods[], rank: (item: Goods) => number) =>
  found.toSorted((one, other) => rank(other) - rank(one))
