import type { PageQuery } from '../entry'
import type { GoodsCardItem } from './goods'
import type { ShopGoodsQuery } from './shop'

/** What a buyer has done with a goods that a search led to. */
export interface SearchRecord {
  goodsId?: number
  searchwords: string
  entryType: 'detail' | 'shopping_cart' | 'buy_now'
  /** Its place among the results. */
  goodsIndex?: string | number
}

/** What goods are searched by. Whatever is empty doesn't count. */
export interface GoodsSearchQuery extends PageQuery, Partial<ShopGoodsQuery> {
  minSalePrice?: string | number | null
  maxSalePrice?: string | number | null
  /** The largest minimum order. */
  startWholesale?: string | number | null
  goodsCategoryIdList?: number[] | null
  brandList?: string[] | null
  /** 1: local warehouse; 2: factory. */
  sellerType?: string | number | null
}

/** A goods that a search has found. */
export interface FoundGoods extends GoodsCardItem {
  goodsServiceTagList?: string[] | null
  saleUnit?: string
  /** The smallest quantity that is sold. */
  startWholesale?: number
  /** How many of its buyers have come back, in percent. */
  returnRate?: string | number | null
  sellerId?: number
  /** The shop's name as it is shown. */
  sellerNo?: string
}
