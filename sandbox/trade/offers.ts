import type { GoodsSkuFlash } from '../../src/api/records/goodsDetail'
import { buyerState, type Buyer } from '../buyer'
import { now } from '../clock'
import { boughtGoods } from '../favourites'
import { isPromoted, promotionAt, promotionPrice } from '../seed/promotions'
import { worldState } from '../world'
import type { ShelfItem, Units } from './shelves'

/** The activity price that a specification has for a buyer now. */
export interface Offer {
  /** What the units that buyers take at this price are counted under. */
  quota: string
  flash: GoodsSkuFlash
}

/** Units that have gone at activity prices, by quota: of everybody, and of each buyer. */
const unitsSold = worldState(() => new Map<string, number>())
const unitsBought = buyerState(() => new Map<string, number>())

export const isNewCustomer = (buyer: Buyer) => boughtGoods(buyer).size === 0

export function offerFor(buyer: Buyer, { shelf: { goods }, sku }: ShelfItem): Offer | undefined {
  const time = now(buyer.world)
  const promotion = promotionAt(goods, time)
  if (!promotion || !isPromoted(goods, sku)) return
  if (promotion.priceFlag === 4 && !isNewCustomer(buyer)) return
  const quota = `${promotion.run} ${sku.goodsSkuId}`
  const limitedNum = promotion.packsPerBuyer * sku.startWholesale
  const left = promotion.packs * sku.startWholesale - (unitsSold(buyer.world).get(quota) ?? 0)
  const mine = limitedNum - (unitsBought(buyer).get(quota) ?? 0)
  return {
    quota,
    flash: {
      priceFlag: promotion.priceFlag,
      discountShopPrice: promotionPrice(sku.shopPrice),
      canBuyFlashGoodsNum: Math.max(0, Math.min(left, mine)),
      limitedNum,
      flashSaleUsableStock: Math.max(0, Math.min(left, sku.stock)),
      flashEndDateLong: promotion.end ? promotion.end - time : 0,
    },
  }
}

/** Counts units that a buyer takes at an activity price, or gives back with a negative count. */
export function useQuota(buyer: Buyer, quota: string, count: Units['count']) {
  for (const used of [unitsSold(buyer.world), unitsBought(buyer)])
    used.set(quota, (used.get(quota) ?? 0) + count)
}

/** A member price never meets an activity price: the latter takes its place. */
export const memberPrice = (buyer: Buyer, item: ShelfItem) =>
  offerFor(buyer, item) ? null : item.sku.vipPrice
