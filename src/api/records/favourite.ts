import type { CodeOf } from '../codes'
import type { PageQuery } from '../entry'
import type { AtmosphereInfo, GoodsCardItem, GoodsStatus, Price } from './goods'
import type { SellerType } from './seller'

/** A goods that the buyer keeps among the favourites, or has looked at. */
export interface FootprintGoodsRow {
  /** Of the favourite, or of the look. */
  id: number
  goodsId: number
  mainUrl: string
  title: string
  spuCode: string
  shopPrice: Price
  goodsStatus: CodeOf<GoodsStatus>
  sellerType: CodeOf<SellerType>
  isFactoryGoods: boolean
  isSpecialOffer: boolean
  goodsCategoryId: number
  goodsCategoryName: string
  atmosphereFlag: boolean
  atmosphereInfo: AtmosphereInfo | null
  /** The same goods from another shop, for a favourite that can't be had any more. */
  recGoodsInfo?: Pick<
    FootprintGoodsRow,
    'goodsId' | 'mainUrl' | 'title' | 'spuCode' | 'shopPrice' | 'atmosphereFlag' | 'atmosphereInfo'
  > | null
  /** The day of the look. */
  updateDate?: string
}

export interface FavouriteQuery extends Partial<PageQuery> {
  /** Only goods with an activity. */
  activityFlag?: true | null
  /** Kept within so many days. */
  days?: string | number | null
  /** Of this first-rank category. */
  rank1Id?: number | null
}

/** How many favourites were kept within some days. */
export interface FavouriteDateBucket {
  dateName: string
  dateCount: number
  days: string | number
}

/** How many favourites are of a first-rank category. */
export interface FavouriteCategoryBucket {
  rank1Name: string
  rank1Count: number
  rank1Id: number
}

/** What is new in a shop. */
export enum ShopTag {
  nothing = 0,
  activity = 1,
  goods = 2,
}

/** A shop that the buyer follows, with some of its goods. */
export interface FollowedShopRow {
  sellerId: number
  /** The shop's name as it is shown. */
  sellerNo: string
  sellerType: CodeOf<SellerType>
  mainBusiness: string
  openStatus: 'open' | 'closed'
  shopTag: CodeOf<ShopTag>
  serviceTagDtoList: { serviceTagName: string }[] | null
  shopRecommends: string[] | null
  goodsInfoList:
    | (GoodsCardItem & { goodsId: number; goodsImageUrl: string; goodsName?: string; goodsPrice?: Price })[]
    | null
}
