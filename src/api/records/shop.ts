import type { CodeOf } from '../codes'
import type { ApiResponse, Id } from '../entry'
import type { GoodsCategoryItem } from './category'
import type { FullReduction, GoodsCardItem } from './goods'
import type { ReductionTier } from './goodsDetail'
import type { GoodsSearchQuery } from './search'
import type { SellerType } from './seller'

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
  sellerType: CodeOf<SellerType>
  mainBusiness?: string
  serviceTagDtoList?: { serviceTagName: string }[] | null
  sellerBannerList?: { bannerUrl: string }[] | null
}

/** A category in the tree that a shop shows its goods by. It is three ranks deep. */
export interface ShopCategoryNode {
  id: number
  label: string
  children?: ShopCategoryNode[] | null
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

export interface SellerId {
  sellerId: number | string
}

/** Which goods of a shop are wanted, and in which order. */
export type ShopGoodsQuery = SellerId &
  Pick<
    GoodsSearchQuery,
    | 'goodsCategoryId'
    | 'isSellerClass'
    | 'reduceActivityId'
    | 'appointGoodsIdList'
    | 'words'
    | 'totalBrowseAsc'
    | 'createDateAsc'
    | 'salesAsc'
    | 'priceAsc'
  >

/** How many goods of a shop are wanted. */
export interface FirstGoods extends SellerId {
  limit: number
}

/** A shop's full reduction: its tiers, or the goods that it is for. */
export type ShopReduction = ApiResponse<(Partial<ReductionTier> & GoodsCardItem)[]> & {
  fullReduceFlag?: CodeOf<FullReduction> | null
}

/** Which of a shop's goods the page of an offer or a category shows. */
export interface ShopZoneQuery {
  id: Id
  giftId?: Id
  fullReduceFlag?: CodeOf<FullReduction>
  reduceActivityId?: Id
  label?: string
  goodsCategoryId?: Id
  goodsCategory2Id?: Id
  isSellerClass?: 0 | 1
}
