import type { Id } from '../entry'
import type { CodeOf } from '../codes'
import type { GoodsCardItem, Price } from './goods'
import type { SellerType } from './seller'

/** A category of the tree, which is three ranks deep. */
export interface GoodsCategoryItem {
  goodsCategoryId: Id
  goodsCategoryName: string
  /** The categories of the next rank; the third rank has none. */
  children?: GoodsCategoryItem[]
  /** On the third rank only. */
  goodsCategoryIcon?: string
}

/** A category as the tabs of a goods feed offer it. */
export interface FeedCategory {
  id: string | number
  name: string
}

/** A category of the first rank as the tabs of a campaign offer it, with those of the second. */
export interface RankedCategory {
  rank1Id: string | number
  rank1Name: string
  children?: { rank2Id: string | number; rank2Name: string }[]
}

/** What the goods of a category can be narrowed down by. */
export interface CategoryFilterOptions {
  categoryList?: Pick<GoodsCategoryItem, 'goodsCategoryId' | 'goodsCategoryName'>[] | null
  brandList?: string[] | null
  /** The categories that there are goods of, two ranks of them. */
  rankList?: GoodsCategoryItem[] | null
}

/** A goods in the list of a category. */
export interface CategoryGoodsRow {
  goodsId: Id
  imageUrl: string
  title: string
  sellerType: CodeOf<SellerType>
  spuCode: string
  goodsTagList?: { name: string }[] | null
  shopPrice: Price
  orderNum: number
  saleUnit: string
  /** The smallest quantity that is sold. */
  startWholesale: number
  returnRate: string
  sellerId: Id
  /** The shop's name as it is shown. */
  sellerNo: string
}

/** A shop that a search has found. */
export interface SearchShopRow {
  sellerId: Id
  /** The shop's name as it is shown. */
  sellerNo: string
  sellerType: CodeOf<SellerType>
  mainBusiness: string
  serviceTagList?: { serviceTagName: string }[] | null
  goodsList?: Pick<GoodsCardItem, 'goodsId' | 'imageUrl' | 'title' | 'minSkuSalePrice'>[] | null
}

/** A shop of the local warehouse. */
export interface LocalStoreItem extends Omit<SearchShopRow, 'sellerType'> {
  /** In kilometres. */
  distance: number
}

/** A shop in the list of a category. */
export interface CategoryShopRow extends SearchShopRow {
  /** How much it answers, and how often it keeps its word, in percent. */
  responseRate?: string
  performanceRate?: string
}

/** What the goods of a category are asked by. */
export interface CategoryGoodsQuery {
  goodsCategoryId: string | number
  words: string
  salesAsc?: 'asc' | 'desc' | null
  priceAsc?: 'asc' | 'desc' | null
  minSalePrice?: string | null
  maxSalePrice?: string | null
  /** The largest minimum order. */
  startWholesale?: string | null
  goodsCategoryIdList?: Id[] | null
  brandList?: string[] | null
}
