import type { GoodsSkuFlash } from '../../src/api/records/goodsDetail'
import type { Buyer } from '../buyer'
import { now } from '../clock'
import { isPromoted, promotionAt, promotionPrice } from '../seed/promotions'
import { ordersOf } from './orderBook'
import { soldOf } from './quotas'
import type { ShelfItem } from './shelves'

/** The activity price that a specification has for a buyer now. */
export interface Offer {
  /** What the units that buyers take at this price are counted under. */
  quota: string
  flash: GoodsSkuFlash
}

export const isNewCustomer = (buyer: Buyer) => ordersOf(buyer).length === 0

export function offerFor(buyer: Buyer, { shelf: { goods }, sku }: ShelfItem): Offer | undefined {
  const time = now(buyer.world)
  const promotion = promotionAt(goods, time)
  if (!promotion || !isPromoted(goods, sku)) return
  if (promotion.priceFlag === 4 && !isNewCustomer(buyer)) return
  const quota = `${promotion.run} ${sku.goodsSkuId}`
  const limitedNum = promotion.packsPerBuyer * sku.startWholesale
  const sold = soldOf(buyer, quota)
  const left = promotion.packs * sku.startWholesale - sold.toAll
  return {
    quota,
    flash: {
      priceFlag: promotion.priceFlag,
      discountShopPrice: promotionPrice(sku.shopPrice),
      canBuyFlashGoodsNum: Math.max(0, Math.min(left, limitedNum - sold.toBuyer)),
      limitedNum,
      flashSaleUsableStock: Math.max(0, Math.min(left, sku.stock)),
      flashEndDateLong: promotion.end ? promotion.end - time : 0,
    },
  }
}

/** A member price never meets an activity price: the latter takes its place. */
export const memberPrice = (buyer: Buyer, item: ShelfItem) =>
  offerFor(buyer, item) ? null : item.sku.vipPrice
