import type { Id } from '../entry'
import type { CodeOf } from '../codes'
import type { PageQuery } from '../entry'
import type { AtmosphereInfo, GoodsCardItem, GoodsStatus, Price } from './goods'
import type { SellerType } from './seller'

/** A goods that the buyer keeps among the favourites, or has looked at. */
export interface FootprintGoodsRow {
  /** Of the favourite, or of the look. */
  id: Id
  goodsId: Id
  mainUrl: string
  title: string
  spuCode: string
  shopPrice: Price
  goodsStatus: CodeOf<GoodsStatus>
  sellerType: CodeOf<SellerType>
  isFactoryGoods: boolean
  isSpecialOffer: boolean
  goodsCategoryId: Id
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
  rank1Id?: Id | null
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
  rank1Id: Id
}

/** What is new in a shop. */
export enum ShopTag {
  nothing = 0,
  activity = 1,
  goods = 2,
}

/** A shop that the buyer follows, with some of its goods. */
export interface FollowedShopRow {
  sellerId: Id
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
