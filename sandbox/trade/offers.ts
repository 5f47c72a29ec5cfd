import { PriceFlag, type GoodsSkuFlash } from '../../src/api/records/goodsDetail'
import type { Buyer } from '../buyer'
import { now } from '../clock'
import type { Goods } from '../seed/catalogue'
import { isPromoted, promotionAt, promotionPrice, type Promotion } from '../seed/promotions'
import type { Sku } from '../seed/specifications'
import { worldState } from '../world'
import { ordersOf } from './orderBook'
import { soldOf } from './quotas'
import type { Shelf, ShelfItem } from './shelves'

/** The activity price that a specification has for a buyer now. */
export interface Offer {
  /** What the units that buyers take at this price are counted under. */
  quota: string
  flash: GoodsSkuFlash
}

export const isNewCustomer = (buyer: Buyer) => ordersOf(buyer).length === 0

/** The prices of live shows. Their part of the sandbox hands them in when the world begins. */
export const livePrices = worldState(
  'livePrices',
  (): { of?: (goods: Goods) => Promotion | undefined } => ({}),
)

const runningPromotion = ({ world }: Buyer, goods: Goods) =>
  promotionAt(goods, now(world), livePrices(world).of?.(goods))

const quotaOf = ({ run }: Promotion, { goodsSkuId }: Sku) => `${run} ${goodsSkuId}`

/** Units that the promotion still has for everybody. */
const unitsLeft = (buyer: Buyer, promotion: Promotion, sku: Sku) =>
  promotion.packs * sku.startWholesale - soldOf(buyer, quotaOf(promotion, sku)).toAll

/** Nothing is left of a goods at the price of its promotion. */
export function isSnappedUp(buyer: Buyer, { goods, skus }: Shelf) {
  const promotion = runningPromotion(buyer, goods)
  const isLeft = (sku: Sku) => promotion && sku.stock > 0 && unitsLeft(buyer, promotion, sku) > 0
  return !skus.some(sku => isPromoted(goods, sku) && isLeft(sku))
}

export function offerFor(
  buyer: Buyer,
  { shelf: { goods }, sku }: ShelfItem,
  promotion = runningPromotion(buyer, goods),
): Offer | undefined {
  if (!promotion || !isPromoted(goods, sku)) return
  if (promotion.priceFlag === PriceFlag.newCustomer && !isNewCustomer(buyer)) return
  const quota = quotaOf(promotion, sku)
  const limitedNum = promotion.packsPerBuyer * sku.startWholesale
  const left = unitsLeft(buyer, promotion, sku)
  return {
    quota,
    flash: {
      priceFlag: promotion.priceFlag,
      discountShopPrice: promotionPrice(sku.shopPrice, promotion.level),
      canBuyFlashGoodsNum: Math.max(0, Math.min(left, limitedNum - soldOf(buyer, quota).toBuyer)),
      limitedNum,
      flashSaleUsableStock: Math.max(0, Math.min(left, sku.stock)),
      flashEndDateLong: promotion.end ? promotion.end - now(buyer.world) : 0,
    },
  }
}

/** A member price never meets an activity price: the latter takes its place. */
export const memberPrice = (buyer: Buyer, item: ShelfItem) =>
  offerFor(buyer, item) ? null : item.sku.vipPrice
