/*
 * Picks and orders the goods for each recommendation feed. An answer narrows a list with
 * searchGoods, then hands it to cardsPage for a paged feed or to goodsCards for a short one. The
 * rank lists summarise the same new arrivals and price drops that their feeds show. Nothing is
 * stored here.
 */
import { SellerType } from '../../src/api/records/seller'
import type { Answers, Call, CallOf } from '../answer'
import { cardsPage, goodsCards } from '../records/goodsCard'
import { rankedCategories } from '../records/rankedCategories'
import { searchGoods } from '../search/goods'
import type { Article } from '../seed/articles'
import { goods, type Goods } from '../seed/catalogue'
import { newArrivals, priceDrops } from '../seed/promotions'
import { shuffled } from '../seed/shuffle'

/** The goods of a recommendation feed, by the place that shows it. */
function recommended({ position = '', classifyId, objectId }: CallOf<'index.getGoods'>['query']) {
  const among = position === 'index_local' ? localGoods : goods
  // classifyId wins over objectId. With neither, searchGoods receives NaN and not undefined.
  const chosen = Number(classifyId ?? objectId)
  if (position === 'index_hot_goods') return searchGoods({ goodsCategoryId: chosen, salesAsc: 'desc' })
  // The length of the place's name varies the shuffle, 11 for 'index_local'. It is the same for
  // each page of a feed, and places with names of equal length share it.
  return shuffled(searchGoods({ goodsCategoryId: chosen }, among), ({ goodsId }) => goodsId, position.length)
}

const localGoods = goods.filter(({ shop }) => shop.sellerType === SellerType.local)

const ofRank2 = (list: Goods[], rank2Id?: string) => searchGoods({ goodsCategoryId: rank2Id }, list)

/** The best-selling offers of different articles. */
function bestSelling(
  { buyer, query }: Call<unknown, { limit: number }>,
  among: Goods[],
  goodsCategoryId?: string,
) {
  // The search puts the best sellers first, so the first goods met for an article is its best, and
  // the Map keeps that order.
  const best = new Map<Article, Goods>()
  for (const item of searchGoods({ goodsCategoryId, salesAsc: 'desc' }, among)) {
    if (!best.has(item.article)) best.set(item.article, item)
  }
  // A limit that is absent, zero or not a number becomes 10.
  return goodsCards([...best.values()].slice(0, Number(query.limit) || 10), buyer)
}

/** Goods that are recommended, wherever they are shown. */
export const answers = {
  'index.getGoods': call => cardsPage(call, recommended(call.query)),
  'index.localSeller': call => ({ data: bestSelling(call, localGoods) }),
  'index.goodsCategoryId': call => ({ data: bestSelling(call, goods, call.query.goodsCategoryId) }),
  'newGoods.getListByCondition': call => cardsPage(call, ofRank2(newArrivals, call.query.rank2Id)),
  'newGoods.getNewGoodsRankList': () => ({ data: rankedCategories(newArrivals) }),
  'depreciate.getListByCondition': call => cardsPage(call, ofRank2(priceDrops, call.query.rank2Id)),
  'depreciate.getLowerGoodsRankList': () => ({ data: rankedCategories(priceDrops) }),
  'market.getHotSaleGoods': call => cardsPage(call, searchGoods({ salesAsc: 'desc' })),
} satisfies Answers
