/*
 * Turns a buyer's stored favourites, views and followed shops into pages, counts and edits. The
 * stores come from the account module and are changed in place, so a later read sees an earlier
 * edit. Favourites are sorted, narrowed by predicates and cut to a page before any row is built,
 * which keeps the work to the rows that are sent. The counts by day and category use the same
 * predicates as the list, so a count agrees with the rows behind it.
 */
import { ShopTag, type FollowedShopRow } from '../../src/api/records/favourite'
import {
  addView,
  favouriteGoods,
  followedShops,
  followShop,
  views,
  type Footprint,
} from '../account/favourites'
import { paged, refuse, type Answers } from '../answer'
import type { Buyer } from '../buyer'
import { day, now } from '../clock'
import { favouriteRow, viewRow } from '../records/footprint'
import { activitiesOf } from '../records/goodsCard'
import { categories, findGoods, goods } from '../seed/catalogue'
import { newArrivals } from '../seed/promotions'
import { findShop, type Shop } from '../seed/shops'
import { closedShops } from '../trade/market'

/**
 * A Map keeps the old place of a key that is set again, so without the sort a goods favourited
 * anew would stay where it was.
 */
const newestFirst = (buyer: Buyer) =>
  [...favouriteGoods(buyer).values()].sort((one, other) => other.time - one.time)

/**
 * The window rolls back from the world's clock: days '7' starts exactly seven days before now, not
 * at midnight. A record made at that very moment is left out.
 */
const isSince = (buyer: Buyer, days: unknown) => {
  const begin = now(buyer.world) - Number(days) * day
  return ({ time }: Footprint) => time > begin
}
/**
 * The query sends the id as text, hence Number. Every record must name a goods that findGoods
 * knows, or reading categoryIds throws.
 */
const isOf =
  (rank1Id: unknown) =>
  ({ goodsId }: Footprint) =>
    findGoods(goodsId)!.categoryIds[0] === Number(rank1Id)
const hasActivity =
  ({ world }: Buyer) =>
  ({ goodsId }: Footprint) =>
    activitiesOf(findGoods(goodsId)!, now(world)).length > 0

/**
 * The spans overlap: a favourite that is three days old counts in all five.
 */
const spans: [name: string, days: number][] = [
  ['近一周', 7],
  ['近一个月', 30],
  ['近三个月', 90],
  ['近半年', 180],
  ['近一年', 365],
]

/** What a buyer keeps, follows and has looked at. */
export const answers = {
  'system.getListByCondition': ({ buyer, query }) => {
    const { activityFlag, days, rank1Id } = query
    // Boolean stands for no filter, as every record is an object and therefore truthy.
    const found = newestFirst(buyer)
      .filter(activityFlag === 'true' ? hasActivity(buyer) : Boolean)
      .filter(days ? isSince(buyer, days) : Boolean)
      .filter(rank1Id ? isOf(rank1Id) : Boolean)
    const page = paged(found, query)
    return { ...page, rows: page.rows.map(item => favouriteRow(buyer.world, item)) }
  },

  'system.getNumByDate': ({ buyer }) => ({
    data: spans.map(([dateName, days]) => ({
      dateName,
      dateCount: newestFirst(buyer).filter(isSince(buyer, days)).length,
      days,
    })),
  }),

  'system.getTypeNum': ({ buyer }) => ({
    data: categories.flatMap(({ goodsCategoryId: rank1Id, goodsCategoryName: rank1Name }) => {
      const rank1Count = newestFirst(buyer).filter(isOf(rank1Id)).length
      // The empty array makes flatMap leave out a category without favourites.
      return rank1Count ? [{ rank1Id, rank1Name, rank1Count }] : []
    }),
  }),

  'index.favorite': ({ world, buyer, body }) => {
    const { goodsId } = findGoods(body.goodsId) ?? refuse('商品不存在')
    // The goods is the key, so a second favourite replaces the first: still one record, with a new
    // id and time.
    favouriteGoods(buyer).set(goodsId, { id: world.nextId(), goodsId, time: now(world) })
    return { msg: '收藏成功' }
  },

  'index.cancelFavorite': ({ buyer, path: [goodsId] }) => {
    // The path holds text and the keys are numbers, so '12' would never match 12 without Number. A
    // goods that isn't kept passes silently.
    favouriteGoods(buyer).delete(Number(goodsId))
    return { msg: '已取消收藏' }
  },

  'system.deleteByIds': ({ buyer, body }) => {
    // The ids belong to records while the store is keyed by goods, so the records are found first.
    // Unknown ids are ignored unless none matches.
    const gone = newestFirst(buyer).filter(({ id }) => body.ids.includes(id))
    if (!gone.length) refuse('请选择商品')
    for (const { goodsId } of gone) favouriteGoods(buyer).delete(goodsId)
    return {}
  },

  'bill.browseAdd': ({ buyer, body }) => {
    const { goodsId } = findGoods(body.goodsId) ?? refuse('商品不存在')
    addView(buyer, goodsId)
    return {}
  },

  'bill.browseList': ({ world, buyer, query }) => {
    const page = paged(views(buyer), query)
    return { ...page, rows: page.rows.map(view => viewRow(world, view)) }
  },

  'bill.deleteByIds': ({ buyer, body }) => {
    forget(buyer, ({ id }) => body.ids.includes(id))
    return { msg: '删除成功' }
  },

  'bill.clear': ({ buyer }) => {
    forget(buyer, () => true)
    return { msg: '已清空' }
  },

  'system.mySellerCollectionAll': ({ buyer, query }) => paged(followed(buyer), query),
  'system.mySellerCollectionNew': ({ buyer, query }) =>
    paged(
      followed(buyer).filter(({ shopTag }) => shopTag === ShopTag.goods),
      query,
    ),
  'system.mySellerCollectionActivity': ({ buyer, query }) =>
    paged(
      followed(buyer).filter(({ shopTag }) => shopTag === ShopTag.activity),
      query,
    ),

  'index.addSellerCollection': ({ buyer, body }) => {
    const { id } = findShop(body.sellerId) ?? refuse('店铺不存在')
    followShop(buyer, id)
    return { msg: '关注成功' }
  },

  'index.removeCollection': ({ buyer, path: [sellerId] }) => {
    // delete returns false for a shop that isn't followed, so it does the check and the removal in
    // one step.
    if (!followedShops(buyer).delete(Number(sellerId))) refuse('尚未关注该店铺')
    return {}
  },
} satisfies Answers

/**
 * Empties and refills the same array, so the buyer's own list changes and not a copy. The filter
 * runs while the arguments are evaluated, before splice removes anything.
 */
function forget(buyer: Buyer, isGone: (view: Footprint) => boolean) {
  const list = views(buyer)
  list.splice(0, list.length, ...list.filter(view => !isGone(view)))
}

const followed = (buyer: Buyer) =>
  [...followedShops(buyer)].map(id => followedShop(findShop(id)!, closedShops(buyer.world)))

function followedShop(shop: Shop, closed: Set<Shop>): FollowedShopRow {
  const ownGoods = goods.filter(item => item.shop === shop)
  const hasNews = newArrivals.some(item => item.shop === shop)
  // A full reduction outranks new arrivals: a shop with both is tagged as activity, and so is
  // missing from the list of shops with new goods.
  return {
    sellerId: shop.id,
    sellerNo: shop.name,
    sellerType: shop.sellerType,
    mainBusiness: shop.mainBusiness,
    openStatus: closed.has(shop) ? 'closed' : 'open',
    shopTag: shop.fullReduction ? ShopTag.activity : hasNews ? ShopTag.goods : ShopTag.nothing,
    serviceTagDtoList: shop.services.map(serviceTagName => ({ serviceTagName })),
    shopRecommends: shop.reasons,
    goodsInfoList: ownGoods.slice(0, 6).map(({ goodsId, images, title, price }) => ({
      goodsId,
      goodsImageUrl: images[0],
      goodsName: title,
      goodsPrice: price,
    })),
  }
}
