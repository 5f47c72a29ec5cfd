import type { CodeOf, Flag } from '../codes'
import type { Id } from '../entry'
import type { Price } from './goods'
import type { ApplymentState, Fineness, FreightPaymentWay, SellerGoodsStatus } from './secondhand'

/** A goods as the feeds of the second-hand market show it. */
export interface SecondhandFeedItem {
  goodsId: Id
  imageUrl?: string
  /** Counts where there is no `imageUrl`, as below `goodsTitle` where there is no `title`. */
  goodsImageUrl?: string
  title?: string | null
  goodsTitle?: string | null
  /** 0 means that it is sold. */
  stock?: number | string | null
  freightPaymentWay?: CodeOf<FreightPaymentWay> | null
  /** Ready texts: when it was listed, or else when its price was last cut. */
  firstOnShelfTimeTag?: string | null
  lowerPricesDateTag?: string | null
  /** A ready text, or else the years and months since it was made. */
  produceTimeTag?: string | null
  producedTime?: string | null
  brand?: string | null
  finenessId?: CodeOf<Fineness> | null
  salePrice?: Price
  oriSalePrice?: Price
  /** Says how far the price was cut. */
  addLowerPriceTag?: string | null
  sellerCityName?: string | null
  secAvatarUrl?: string | null
  secUserNick?: string | null
}

/** How the goods of the market are sorted and narrowed down. */
export interface SecondhandSortFilter {
  provinceId?: Id | null
  cityId?: Id | null
  countyId?: Id | null
  /** Only goods whose price was cut lately, or that were listed lately. */
  reducePriceFlag?: 1 | '' | null
  newFlag?: 1 | '' | null
  priceSort?: 'asc' | 'desc' | null
  syntheticSort?: 'default' | 'newUpdate' | 'nearest' | null
}

/** The same within a category. `goodsCategoryId` is one of the third rank. */
export interface SecondhandCategoryFilter extends SecondhandSortFilter {
  words?: string | null
  goodsCategoryId?: Id | null
  goodsCategoryRank1Id?: Id | null
  goodsCategoryRank2Id?: Id | null
}

/** What a search in the market asks for. */
export interface SecondhandSearchQuery extends SecondhandCategoryFilter {
  brandList?: string[]
  finenessIdList?: Fineness[]
  minSalePrice?: string
  maxSalePrice?: string
  /** Listed within so many days. */
  newlyDateStr?: string
  /** The one seller among whose goods it looks. */
  appointSellerIdList?: Id[]
  goodsStatusTemp?: string | null
}

/** A category of the third rank, or one of the second with those in it. */
export interface SecondhandFacet {
  goodsCategoryId: Id
  goodsCategoryName: string
  children?: SecondhandFacet[] | null
}

/** What the hits of a search can be narrowed down by. It stands in the reply itself. */
export interface SecondhandSearchFacets {
  brandList?: string[] | null
  rankList?: SecondhandFacet[] | null
}

/** A category of the market, with those in it. */
export interface SecondhandCategoryNode {
  id: Id
  parentId: Id
  lable: string
  icon?: string
  children?: SecondhandCategoryNode[] | null
}

/** A seller as whoever asks sees him. */
export interface SecondhandSellerInfo {
  sellerName?: string | null
  sellerAvatarUrl?: string | null
  secWechatApplyStatus?: ApplymentState | '' | null
  onlineFlag?: Flag
  /** Says when he was last there. */
  offlineFlag?: string | null
  cityName?: string | null
  countyName?: string | null
  sellerMobile?: string | null
  /** The one who asks follows him, has the goods among his favourites, or is the seller himself. */
  focusFlag?: Flag
  collectGoodsFlag?: Flag
  isLoginSellerFlag?: Flag
}

/** What the home page of a seller tells of him. */
export interface SecondhandShopInfo {
  sellerId: Id
  /** How many he follows, and how many follow him. */
  followCounts: number
  fansCounts: number
  sellerInfoDto?: SecondhandSellerInfo | null
}

export interface SecondhandShopCounts {
  goodsCounts: number
  sellingCounts: number
  selledCounts: number
}

export interface SecondhandShopQuery {
  sellerId: Id
  /** Without one it is all of his goods. */
  goodsStatusTemp?: SellerGoodsStatus | '' | null
}
