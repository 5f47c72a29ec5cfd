/*
 * Works out from a buyer's past orders which goods, shops and categories come up most, for
 * ordering them again. The generic often does the counting, and its callers choose what is
 * counted: a sku, a goods, a shop or a category. Rows are paged or cut to a few after the counts
 * are sorted, and are then filled with the present price, stock and state. Nothing is stored, so
 * each request counts afresh.
 */
import { GoodsStatus } from '../../src/api/records/goods'
import type { OftenQuery, OrderOftenGoods } from '../../src/api/records/often'
import { BuyerOrderStatus } from '../../src/api/records/order'
import { paged, type Answers } from '../answer'
import type { Buyer } from '../buyer'
import { frameOf } from '../records/goodsCard'
import { categories, sameFromOthers, type Goods } from '../seed/catalogue'
import { isSpecial, oldPrice } from '../seed/promotions'
import type { Shop } from '../seed/shops'
import { priceAt } from '../seed/specifications'
import type { OrderLine } from '../trade/order'
import { ordersOf } from '../trade/orderBook'
import { findItem, isGone } from '../trade/shelves'

/** How often something was ordered. */
interface Often<Of> {
  /**
   * Serves as a key in a Map, so objects such as shops are told apart by identity and not by their
   * contents.
   */
  of: Of
  orderCounts: number
}

/** What a buyer has ordered, the most usual first. */
function often<Of>(buyer: Buyer, { goodsCategoryOneId }: OftenQuery, whatOf: (line: OrderLine) => Of) {
  const counts = new Map<Of, number>()
  for (const { lines, status } of ordersOf(buyer).flatMap(({ orders }) => orders)) {
    // Gifts and cancelled orders don't count as bought. An empty category id lets every category
    // through; otherwise the goods' first category must match.
    const bought = lines.filter(
      ({ gift, goods }) =>
        status !== BuyerOrderStatus.cancelled &&
        !gift &&
        (!goodsCategoryOneId || goods.categoryIds[0] === Number(goodsCategoryOneId)),
    )
    // The Set makes an order count once for a thing, however many lines name it. A shop with two
    // orders, of three lines and of one, gets 2 and not 4.
    for (const of of new Set(bought.map(whatOf))) counts.set(of, (counts.get(of) ?? 0) + 1)
  }
  // The sort is stable, so things ordered equally often stay in the order in which they were first
  // met.
  return [...counts]
    .map(([of, orderCounts]): Often<Of> => ({ of, orderCounts }))
    .sort((one, other) => other.orderCounts - one.orderCounts)
}

const oftenSkus = (buyer: Buyer, query: OftenQuery) => often(buyer, query, ({ sku }) => sku.goodsSkuId)

/** What a buyer orders again and again. */
export const answers = {
  'order.orderGoodsCategoryList': ({ buyer }) => {
    // The counts are dropped here. The answer follows the order of the catalogue's categories, not
    // how often they were bought from.
    const bought = new Set(
      often(buyer, { goodsCategoryOneId: '' }, ({ goods }) => goods.categoryIds[0]).map(({ of }) => of),
    )
    return {
      data: categories
        .filter(({ goodsCategoryId }) => bought.has(goodsCategoryId))
        .map(({ goodsCategoryId, goodsCategoryName }) => ({
          goodsCategoryOneId: goodsCategoryId,
          goodsCategoryOneName: goodsCategoryName,
        })),
    }
  },

  'order.orderGoodsList': ({ buyer, body, query }) => {
    const page = paged(oftenSkus(buyer, body), query)
    return { ...page, rows: page.rows.map(item => oftenGoods(buyer, item)) }
  },

  'order.cutPriceOrderGoodsList': ({ buyer, body }) => ({
    data: oftenSkus(buyer, body)
      .filter(({ of }) => {
        // Relies on findItem still finding goods that are gone, since isGone is asked about the
        // result.
        const item = findItem(buyer.world, of)!
        // Price cuts are shown for what can be bought now: still there and in stock. The three are
        // taken after this filter, so unavailable goods don't use up a place.
        return oldPrice(item.shelf.goods) && !isGone(item) && item.sku.stock
      })
      .slice(0, 3)
      .map(item => {
        const record = oftenGoods(buyer, item)
        const price = Number(record.goodsPrice)
        // The present price moves to goodsCutPrice, and goodsPrice is overwritten with the one
        // that priceAt derives from it by the factor 1.25. The new fields must follow the spread,
        // or the record's own price would win.
        return { ...record, goodsCutPrice: price, goodsPrice: priceAt(price, 1.25) }
      }),
  }),

  'order.orderShopList': ({ buyer, body, query }) => {
    const page = paged(
      often(buyer, body, ({ goods }) => goods.shop),
      query,
    )
    return { ...page, rows: page.rows.map(item => oftenShop(buyer, body, item)) }
  },
} satisfies Answers

const frame = (goods: Goods) => {
  const { atmosphereFlag, atmosphereInfo } = frameOf(goods)
  // The details go out only with the flag set, and are null otherwise.
  return { atmosphereFlag, mktSetMarketFiledReturnDTO: atmosphereFlag ? { atmosphereInfo } : null }
}

/** The name of a goods, with the size that was bought: two sizes of one goods can stand below each other. */
function titleWith({ title, skus }: Goods, skuName: string) {
  // Looks for the size that the title already names and puts the bought one in its place: "Lamp
  // 5W" bought as 9W becomes "Lamp 9W". A title that names none of the sizes stays as it is.
  const named = skus.find(sku => title.includes(sku.skuName))?.skuName
  return named ? title.replace(named, skuName) : title
}

function oftenGoods({ world }: Buyer, { of: goodsSkuId, orderCounts }: Often<number>): OrderOftenGoods {
  const item = findItem(world, goodsSkuId)!
  const { goods } = item.shelf
  const isSoldOut = !item.sku.stock
  // A substitute from another shop is looked for only when this one is gone or sold out; in other
  // cases the recommendation stays undefined. Being gone comes before stock in the status below,
  // so goods that are both get null, not soldOut.
  const same = isGone(item) || isSoldOut ? sameFromOthers(goods) : undefined
  return {
    goodsId: goods.goodsId,
    goodsSkuId,
    goodsImg: goods.images[0],
    goodsTitle: titleWith(goods, item.sku.skuName),
    goodsSpuCode: goods.spuCode,
    goodsPrice: item.sku.shopPrice,
    goodsStatus: isGone(item) ? null : isSoldOut ? GoodsStatus.soldOut : GoodsStatus.onSale,
    orderCounts,
    isSpecialOffer: isSpecial(goods),
    sellerType: goods.shop.sellerType,
    ...frame(goods),
    recOrderOftenGoods: same && {
      goodsId: same.goodsId,
      goodsImg: same.images[0],
      goodsTitle: same.title,
      goodsSpuCode: same.spuCode,
      goodsPrice: same.price,
      ...frame(same),
    },
  }
}

/**
 * Counts again by goods, under the same category as the shop list, and keeps those of this very
 * shop object. The cut to eight follows the filter, so the shop's own most ordered goods remain.
 */
const oftenShop = (buyer: Buyer, query: OftenQuery, { of: shop, orderCounts }: Often<Shop>) => ({
  sellerId: shop.id,
  sellerName: shop.name,
  sellerType: shop.sellerType,
  mainBusiness: shop.mainBusiness,
  orderCounts,
  goodsList: often(buyer, query, ({ goods }) => goods)
    .filter(({ of }) => of.shop === shop)
    .slice(0, 8)
    .map(({ of }) => ({
      goodsImg: of.images[0],
      goodsTitle: of.title,
      goodsPrice: of.price,
      isSpecialOffer: isSpecial(of),
      ...frame(of),
    })),
})
