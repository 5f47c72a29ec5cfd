import type { CodeOf, Flag } from '../codes'
import type { PageQuery } from '../entry'
import type { GoodsCardItem, Price } from './goods'
import type { SellerType } from './seller'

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
  sellerType?: CodeOf<SellerType>
  /** Sold out. */
  emptyFlag?: Flag
}

/** A goods on the page of today's specials. */
export interface SpecialsGoods extends ListedOffer {
  /** For new customers only. */
  newCustomerFlag?: Flag
  /** 0: the buyer is no new customer. */
  newlyFlag?: CodeOf<0 | 1>
}

/** A goods with a price for new customers. */
export interface NewCustomerGoods extends ListedOffer {
  id: string | number
  /** Of a local warehouse. */
  localSeller?: Flag
  buyerIsNewCustomer: Flag
}

/** Some of today's specials, such as those below a price. */
export interface SpecialOfferSet {
  id: number
  showStr: string
}

export interface SpecialsQuery extends PageQuery {
  /** The set; 0 for all. */
  discountSettingId: number
  rank1Id?: string | number | null
}

/** How a flash sale stands. Of one to come the goods tell their limited stock. */
export enum SaleState {
  running = 1,
  toCome = 2,
}

/** One of the flash sales that follow one another. */
export interface FlashSaleSlot {
  id: string | number
  /** Its name, such as "14:00". */
  flashSaleTimeName: string
  /** The time of day at which it begins, as "14:00:00". */
  flashSaleBegin: string
  ifStart: CodeOf<SaleState>
}

/** A goods of a flash sale on the page of these sales. */
export interface FlashSaleRow extends SpecialsGoods {
  isSpecialOffer?: Flag
  ifStart?: CodeOf<SaleState>
  flashSaleUsableStock?: number
  /** How much of the stock has been sold, from 0 to 1. */
  finishRate?: number
}

export interface FlashSaleQuery extends PageQuery {
  searchCode: string
  rank1Id: string | number
  rank2Id: string | number
  /** The sale, */
  flashTimeId?: string | number
  /** or what sells best now. */
  ifHot?: 1
}
