/*
 * Turns the goods of a show into the records that the app gets, with prices, stock and limits
 * worked out for one buyer. liveGoods describes the whole goods and takes its headline prices from
 * the first SKU of liveSkus, which goOn also uses to tell of changes.
 */
import type { LiveRoomGoods, LiveSku } from '../../src/api/records/live'
import type { Buyer } from '../buyer'
import { frameOf } from '../records/goodsCard'
import type { Goods } from '../seed/catalogue'
import { memberPrice, offerFor } from '../trade/offers'
import { shelfOf, type Shelf, type ShelfSku } from '../trade/shelves'
import { isOn, promotionOf, type LiveShow } from './shows'

/** A goods of a show with its prices, which hold while the show is on, and are told before it begins. */
export function liveGoods(buyer: Buyer, show: LiveShow, goods: Goods): LiveRoomGoods {
  const skus = liveSkus(buyer, show, goods)
  // One SKU with enough for its smallest order will do: a stock of 5 with a startWholesale of 6
  // doesn't count. isCanSale is 0 when something is left and 1 when not.
  const isLeft = skus.some(({ activityStock, startWholesale }) => activityStock >= startWholesale)
  return {
    id: goods.goodsId,
    title: goods.title,
    imageUrl: goods.images[0],
    spuCode: goods.spuCode,
    brand: goods.brand,
    sortNo: show.goods.indexOf(goods) + 1,
    isTopGoods: explained(show) === goods ? 1 : 0,
    isCanSale: isLeft ? 0 : 1,
    liveShopPrice: skus[0].liveShopPrice,
    shopPrice: skus[0].shopPrice,
    ...frameOf(goods),
    goodsSkuList: skus,
  }
}

/** What the anchor explains, while he is there. */
export const explained = (show: LiveShow): Goods | undefined =>
  isOn(show) ? show.goods[show.explained % show.goods.length] : undefined

export function liveSkus(buyer: Buyer, show: LiveShow, goods: Goods): LiveSku[] {
  const shelf = shelfOf(buyer.world, goods)
  return shelf.skus.filter(({ isRemoved }) => !isRemoved).map(sku => liveSku(buyer, show, shelf, sku))
}

function liveSku(buyer: Buyer, show: LiveShow, shelf: Shelf, sku: ShelfSku): LiveSku {
  const item = { shelf, sku }
  // The promotion is handed over only while the show is off, since livePrices finds it by itself
  // for a show that is on. Without a flash offer the shop's price and stock stand, and limitNum is
  // null.
  const flash = offerFor(buyer, item, isOn(show) ? undefined : promotionOf(show, shelf.goods))?.flash
  return {
    skuId: sku.goodsSkuId,
    skuName: sku.skuName,
    skuCode: sku.skuCode,
    liveShopPrice: flash?.discountShopPrice ?? sku.shopPrice,
    shopPrice: sku.shopPrice,
    vipPrice: memberPrice(buyer, item),
    activityStock: flash?.flashSaleUsableStock ?? sku.stock,
    startWholesale: sku.startWholesale,
    limitNum: flash?.limitedNum ?? null,
  }
}
