/*
 * Serves the pages of goods collections, shop collections and activities: their heads, classes and
 * contents. Apart from the two answers that use activityHead, each looks its entry up with find,
 * which refuses an unknown id, and then passes on its goods or shops. With activityHead an unknown
 * id gives an empty page instead.
 */
import type { ShopCardRecord } from '../../src/api/records/shop'
import { paged, refuse, type Answers, type Call, type PageQuery } from '../answer'
import { cardsPage, goodsCards } from '../records/goodsCard'
import { rankedCategories, secondRankOf } from '../records/rankedCategories'
import { searchGoods } from '../search/goods'
import type { Goods } from '../seed/catalogue'
import { goodsCollections, shopCollections, systemActivities } from '../seed/collections'
import type { Shop } from '../seed/shops'

/**
 * Ids may come as text, so '12' finds 12. A missing id becomes NaN, which equals nothing, and is
 * refused.
 */
const find = <Item extends { id: number }>(items: Item[], id: unknown) =>
  items.find(item => item.id === Number(id)) ?? refuse('活动已结束')

const collectionHead = ({ name, bannerImage }: { name: string; bannerImage: string }) => ({
  data: { collectionName: name, bannerImage },
})

/** One page of shops, each with its best-selling goods. */
function shopsPage({ buyer, query }: Call<unknown, PageQuery>, shops: Shop[]) {
  // Paging comes first, so that goods are searched only for the shops of this page.
  const page = paged(shops, query)
  // The app gets the shop's name as sellerNo. Goods are cut to the eight that sell best before
  // cards are made of them.
  const rows = page.rows.map(({ id, name, mainBusiness, services, reasons }): ShopCardRecord => ({
    id,
    sellerNo: name,
    mainBusiness,
    serviceTags: services,
    reasons,
    goods: goodsCards(searchGoods({ sellerId: id, salesAsc: 'desc' }).slice(0, 8), buyer),
  }))
  return { ...page, rows }
}

/** What stands above an activity, wherever the link to it was placed. */
const activityHead = (id: unknown) =>
  paged(
    systemActivities
      .filter(activity => activity.id === Number(id))
      .map(({ name, bannerImage }) => ({ activityName: name, bannerImage })),
    {},
  )

/** The departments, or what a single one is divided into. */
function classesOf(goods: Goods[]) {
  const ranks = rankedCategories(goods)
  // Goods of two departments give two rows; goods of a single one give its second ranks. Both
  // branches use the same field names, so the app need not know which level it got.
  return ranks.length > 1
    ? ranks.map(({ rank1Id, rank1Name }) => ({ rankId: rank1Id, rankName: rank1Name }))
    : secondRankOf(goods).map(({ rank2Id, rank2Name }) => ({ rankId: rank2Id, rankName: rank2Name }))
}

/** Goods and shops that have been put together for a page of their own. */
export const answers = {
  'index.goods_collection_detail': ({ query }) => collectionHead(find(goodsCollections, query.collectionId)),
  'index.queryActiveRank2Id': ({ query }) => ({
    data: { details: secondRankOf(find(goodsCollections, query.collectionId).goods) },
  }),
  'index.listGoodsByCollectionId': call => {
    const { collectionId, goodsCategoryId } = call.query
    // The category narrows the goods of the collection, not the whole catalogue.
    return cardsPage(call, searchGoods({ goodsCategoryId }, find(goodsCollections, collectionId).goods))
  },

  'index.seller_collection_detail': ({ query }) => collectionHead(find(shopCollections, query.collectionId)),
  'index.listSellerByCollectionId': call =>
    shopsPage(call, find(shopCollections, call.query.collectionId).shops),

  'index.activityApplyRange': ({ query }) => ({
    data: { type: find(systemActivities, query.activityId).shops ? 'seller' : 'goods' },
  }),
  'index.oneClass': ({ query }) => paged(classesOf(find(systemActivities, query.activityId).goods), {}),
  'index.listObjects': call => {
    const { goods, shops } = find(systemActivities, call.query.activityId)
    // The same test as in index.activityApplyRange. The two have to agree, or the app would expect
    // goods and receive shops.
    return shops
      ? shopsPage(call, shops)
      : cardsPage(call, searchGoods({ goodsCategoryId: call.query.categoryId }, goods))
  },
  'index.bannerImg': ({ query }) => activityHead(query.activityId),
  'index.hotSearchImg': ({ query }) => activityHead(query.activityId),
  'index.kingKongDistrictBannerImg': ({ query }) => ({
    msg: find(systemActivities, query.objectId).bannerImage,
  }),
} satisfies Answers
