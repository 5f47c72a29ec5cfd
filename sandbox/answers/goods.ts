import type { FoundGoods } from '../../src/api/records/search'
import { paged, refuse, type Answers } from '../answer'
import type { Buyer } from '../buyer'
import { now } from '../clock'
import { favouriteGoods, views } from '../favourites'
import { frameOf, goodsCard, goodsCards } from '../records/goodsCard'
import { goodsDetail, stockAndPrice } from '../records/goodsDetail'
import { searchGoods } from '../search'
import { findGoods, goods, goodsIn, type Goods } from '../seed/catalogue'
import { servicePromises } from '../seed/descriptions'
import { giftName, gifts, giftsOn } from '../seed/gifts'
import { shopGoods } from '../shopGoods'
import { findShelf, shelfOf } from '../trade/shelves'

/** A goods that its seller has deleted is refused; one off sale says so itself. */
export const goodsAnswers = {
  'bill.detail': ({ world, buyer, query }) => {
    const shelf = findShelf(world, query.goodsId, query.spuCode)
    if (!shelf || shelf.status === 'deleted') refuse('商品已删除')
    return { data: goodsDetail(buyer, shelf) }
  },

  'order.getRecSpuInfo': ({ world, query }) => {
    const { goods, status } = findShelf(world, query.goodsId) ?? refuse('商品不存在')
    const similar = goodsIn(goods.categoryIds.at(-1)).find(
      other => other !== goods && shelfOf(world, other).status === 'on sale',
    )
    if (status === 'on sale' || !similar) return { data: null }
    const { goodsId: id, images, title, spuCode } = similar
    return { data: { id, imageUrl: images[0], title, spuCode, ...frameOf(similar) } }
  },

  'bill.getSkuStockAndPrice': ({ world, buyer, query }) => ({
    data: stockAndPrice(buyer, findShelf(world, query.goodsId) ?? refuse('商品不存在')),
  }),

  'index.favorite': ({ world, buyer, body }) => {
    const { goodsId } = findGoods(body.goodsId) ?? refuse('商品不存在')
    favouriteGoods(buyer).set(goodsId, now(world))
    return { msg: '收藏成功' }
  },

  'index.cancelFavorite': ({ buyer, path: [goodsId] }) => {
    favouriteGoods(buyer).delete(Number(goodsId))
    return { msg: '已取消收藏' }
  },

  'bill.browseAdd': ({ world, buyer, body }) => {
    const { goodsId } = findGoods(body.goodsId) ?? refuse('商品不存在')
    views(buyer).unshift({ id: world.nextId(), goodsId, time: now(world) })
    return {}
  },

  'bill.collection': ({ buyer, query: { sellerId, num } }) => {
    const ofShop = goods.filter(({ shop }) => shop.id === Number(sellerId))
    return { data: goodsCards(searchGoods({ salesAsc: 'desc' }, ofShop).slice(0, Number(num)), buyer) }
  },

  'index.getGoodsByRank2': ({ buyer, body }) => {
    const page = paged(body.sellerId ? shopGoods(body) : searchGoods(body), body)
    return { ...page, rows: page.rows.map(item => foundGoods(item, buyer)) }
  },

  'index.getCurrentMktGift': ({ buyer, body }) => {
    const { sellerId, mktGiftLimitGoodsId, selectContentGoodsListDetail, giftId } = body
    const giving = findGoods(mktGiftLimitGoodsId)
    const running = (giving ? giftsOn(giving) : gifts).filter(
      ({ id, shop }) => shop.id === Number(sellerId) && (!giftId || id === Number(giftId)),
    )
    return {
      data: running.map(gift => ({
        id: gift.id,
        giftType: gift.goodsIds ? 'goods_single_order' : 'shop_single_order',
        showName: giftName(gift),
        sellerId: gift.shop.id,
        mktGiftLimitGoodsIdList: gift.goodsIds,
        mktGiftLimitGoodsList: selectContentGoodsListDetail
          ? goodsCards(
              (gift.goodsIds ?? []).flatMap(id => findGoods(id) ?? []),
              buyer,
            )
          : undefined,
      })),
    }
  },
} satisfies Answers

const foundGoods = (item: Goods, buyer: Buyer): FoundGoods => ({
  ...goodsCard(item, buyer),
  goodsServiceTagList: servicePromises(item).map(({ name }) => name),
  saleUnit: item.skus[0].saleUnit,
  startWholesale: item.skus[0].startWholesale,
  returnRate: 20 + (item.goodsId % 60),
  sellerId: item.shop.id,
  sellerNo: item.shop.name,
})
