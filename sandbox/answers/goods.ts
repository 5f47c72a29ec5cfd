/*
 * Answers what a goods' page asks for: detail, stock, a substitute, more from the shop and gifts.
 * Detail, stock and substitute start from findShelf, which gives the state of the goods in this
 * world; the shop's goods and the gifts are read from the seed.
 */
import { refuse, type Answers } from '../answer'
import { frameOf, goodsCards } from '../records/goodsCard'
import { goodsDetail, stockAndPrice } from '../records/goodsDetail'
import { searchGoods } from '../search/goods'
import { findGoods, goods, goodsIn } from '../seed/catalogue'
import { giftName, gifts, giftsOn } from '../seed/gifts'
import { findShelf, shelfOf } from '../trade/shelves'

/** A goods that its seller has deleted is refused; one off sale says so itself. */
export const answers = {
  'bill.detail': ({ world, buyer, query }) => {
    // The spuCode goes along as a second way to find the shelf, for calls that leave goodsId
    // blank.
    const shelf = findShelf(world, query.goodsId, query.spuCode)
    if (!shelf || shelf.status === 'deleted') refuse('商品已删除')
    return { data: goodsDetail(buyer, shelf) }
  },

  'order.getRecSpuInfo': ({ world, query }) => {
    const { goods, status } = findShelf(world, query.goodsId) ?? refuse('商品不存在')
    // Takes the first other goods on sale in the last, narrowest category. A goods that is itself
    // on sale gets null below, as it needs no substitute.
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

  'bill.collection': ({ buyer, query: { sellerId, num } }) => {
    // Without num, Number gives NaN and the slice comes out empty.
    const ofShop = goods.filter(({ shop }) => shop.id === Number(sellerId))
    return { data: goodsCards(searchGoods({ salesAsc: 'desc' }, ofShop).slice(0, Number(num)), buyer) }
  },

  'index.getCurrentMktGift': ({ buyer, body }) => {
    const { sellerId, mktGiftLimitGoodsId, selectContentGoodsListDetail, giftId } = body
    const giving = findGoods(mktGiftLimitGoodsId)
    // A goods that isn't found widens the choice to all gifts, which the shop and, if sent, giftId
    // then narrow.
    const running = (giving ? giftsOn(giving) : gifts).filter(
      ({ id, shop }) => shop.id === Number(sellerId) && (!giftId || id === Number(giftId)),
    )
    // goodsIds decides the kind: with them a gift is tied to those goods, without them to the
    // whole shop. Ids that findGoods doesn't know drop out of the cards.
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
