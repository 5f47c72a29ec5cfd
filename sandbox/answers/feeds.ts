import type { GoodsCategoryItem, RankedCategory } from '../../src/api/records/category'
import { paged, type Answers, type Call, type CallOf, type PageQuery } from '../answer'
import { goodsCards } from '../records/goodsCard'
import { searchGoods } from '../search'
import type { Article } from '../seed/articles'
import { categories, goods, type Goods } from '../seed/catalogue'
import { newArrivals, priceDrops } from '../seed/promotions'
import { shuffled } from '../seed/shuffle'

/** The goods of a recommendation feed, by the place that shows it. */
function recommended({ position = '', classifyId, objectId }: CallOf<'index.getGoods'>['query']) {
  const among = position === 'index_local' ? localGoods : goods
  const chosen = Number(classifyId ?? objectId)
  if (position === 'index_hot_goods') return searchGoods({ goodsCategoryId: chosen, salesAsc: 'desc' })
  return shuffled(searchGoods({ goodsCategoryId: chosen }, among), ({ goodsId }) => goodsId, position.length)
}

const localGoods = goods.filter(({ shop }) => shop.sellerType === 1)

/** One page of goods. Only the goods on it are made into cards. */
function cardsPage({ buyer, query }: Call<unknown, PageQuery>, list: Goods[]) {
  const page = paged(list, query)
  return { ...page, rows: goodsCards(page.rows, buyer) }
}

const ofRank2 = (list: Goods[], rank2Id?: string) => searchGoods({ goodsCategoryId: rank2Id }, list)

/** The categories of the first and the second rank that goods of a list lie in. */
function ranksOf(list: Goods[]): RankedCategory[] {
  const known = new Set(list.flatMap(({ categoryIds }) => categoryIds))
  const isKnown = ({ goodsCategoryId }: GoodsCategoryItem) => known.has(goodsCategoryId)
  return categories.filter(isKnown).map(({ goodsCategoryId, goodsCategoryName, children }) => ({
    rank1Id: goodsCategoryId,
    rank1Name: goodsCategoryName,
    children: children
      .filter(isKnown)
      .map(second => ({ rank2Id: second.goodsCategoryId, rank2Name: second.goodsCategoryName })),
  }))
}

/** The best-selling offers of different articles. */
function bestSelling(
  { buyer, query }: Call<unknown, { limit: number }>,
  among: Goods[],
  goodsCategoryId?: string,
) {
  const best = new Map<Article, Goods>()
  for (const item of searchGoods({ goodsCategoryId, salesAsc: 'desc' }, among)) {
    if (!best.has(item.article)) best.set(item.article, item)
  }
  return goodsCards([...best.values()].slice(0, Number(query.limit) || 10), buyer)
}

/** Goods that are recommended, wherever they are shown. */
export const feeds = {
  'index.getGoods': call => cardsPage(call, recommended(call.query)),
  'index.localSeller': call => ({ data: bestSelling(call, localGoods) }),
  'index.goodsCategoryId': call => ({ data: bestSelling(call, goods, call.query.goodsCategoryId) }),
  'newGoods.getListByCondition': call => cardsPage(call, ofRank2(newArrivals, call.query.rank2Id)),
  'newGoods.getNewGoodsRankList': () => ({ data: ranksOf(newArrivals) }),
  'depreciate.getListByCondition': call => cardsPage(call, ofRank2(priceDrops, call.query.rank2Id)),
  'depreciate.getLowerGoodsRankList': () => ({ data: ranksOf(priceDrops) }),
  'market.getHotSaleGoods': call => cardsPage(call, searchGoods({ salesAsc: 'desc' })),
} satisfies Answers
