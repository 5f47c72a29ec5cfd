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

/** A goods in the list of a promotion. */
export interface ListedOffer extends OfferGoods {
  goodsName: string
  /** The article number. */
  spuCode: string
  /** 1: local warehouse. */
  sellerType?: number
  /** Sold out. */
  emptyFlag?: boolean | number
}

/** A goods on the page of today's specials. */
export interface SpecialsGoods extends ListedOffer {
  /** 1: for new customers only. */
  newCustomerFlag?: number
  /** 0: the buyer is no new customer. */
  newlyFlag?: number
}

/** A goods with a price for new customers. */
export interface NewCustomerGoods extends ListedOffer {
  id: string | number
  /** Of a local warehouse. */
  localSeller?: boolean
  buyerIsNewCustomer: boolean
}
