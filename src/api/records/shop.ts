import type { GoodsCategoryItem } from './category'
import type { GoodsCardItem } from './goods'
import type { ApiResponse } from '../entry'
import type { Code, ReductionTier } from './goodsDetail'

/** A shop as the lists of recommended shops deliver it. */
export interface ShopCardRecord {
  id: string | number
  /** The shop's name as it is shown. */
  sellerNo: string
  mainBusiness?: string
  /** Why it is recommended. */
  reasons?: string[] | null
  serviceTags?: string[] | null
  goods?: GoodsCardItem[]
}

/** A shop as its own pages show it. */
export interface ActSellerInfo {
  /** The shop's name as it is shown. */
  sellerNo: string
  /** 2: factory. */
  sellerType: Code
  mainBusiness?: string
  serviceTagDtoList?: { serviceTagName: string }[] | null
  sellerBannerList?: { bannerUrl: string }[] | null
}

/** A category in the tree that a shop shows its goods by. It is three ranks deep. */
export interface ShopCategoryNode {
  id: number
  label: string
  children?: ShopCategoryNode[]
  /** On the third rank only. */
  icon?: string
  parentId?: number
  /** The tree is the shop's own, not the market's. The first node tells it for all. */
  noSeller?: boolean
  /** "good_goods": the curated goods. */
  $classify?: string
}

/** A category to choose among a shop's goods, with those of the next rank. */
export interface ShopRankCategory extends Pick<GoodsCategoryItem, 'goodsCategoryId' | 'goodsCategoryName'> {
  children?: ShopRankCategory[]
  parentId?: number
  /** It is the shop's own, not the market's. */
  noSeller?: boolean
}

type Direction = 'asc' | 'desc' | null

/** Which goods of a shop are wanted, and in which order. */
export interface ShopGoodsQuery {
  sellerId: number | string
  goodsCategoryId?: number | string | null
  /** 1: the category is one of the shop's own. */
  isSellerClass?: number | null
  /** The id of a goods: those that count for the same full reduction. */
  reduceActivityId?: number | string | null
  words?: string
  /** Only these. */
  appointGoodsIdList?: number[]
  /** By how much they are looked at, how new they are, what sells, or what they cost: one of them at most. */
  totalBrowseAsc?: Direction
  createDateAsc?: Direction
  salesAsc?: Direction
  priceAsc?: Direction
}

export interface SellerId {
  sellerId: number | string
}

/** How many goods of a shop are wanted. */
export interface FirstGoods extends SellerId {
  limit: number
}

/** A shop's full reduction. 1: of the whole shop, with its tiers; 2: of some goods, with these. */
export type ShopReduction = ApiResponse<(Partial<ReductionTier> & GoodsCardItem)[]> & { fullReduceFlag?: Code | null }
