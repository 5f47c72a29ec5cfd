import type { GoodsCardItem, Price } from './goods'

/** A goods at a promotion's price, as the blocks of the home feed show it. */
export interface OfferGoods extends Pick<GoodsCardItem, 'atmosphereFlag' | 'atmosphereInfo'> {
  goodsId: string | number
  goodsImageUrl: string
  /** The promotion's price. */
  discountShopPrice: Price
  /** The normal price. */
  shopPrice: Price
}

export interface FlashSaleGoods extends OfferGoods {
  goodsName: string
  /** How many milliseconds the running sale still lasts; on the first goods only. */
  activityEndTime?: number | string
}
