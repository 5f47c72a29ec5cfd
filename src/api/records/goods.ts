import type { CodeOf, Flag } from '../codes'
import type { SellerType } from './seller'

/** An amount as the back end sends it. */
export type Price = string | number | null

export enum GoodsStatus {
  /** Or taken off sale. */
  soldOut = 3,
  onSale = 4,
}

/** The marketing activities that a goods takes part in. */
export enum Activity {
  flashSale = 1,
  /** One that says itself what it is: `activityTag`. */
  tagged = 2,
  /** A purchase brings Kelbo. */
  kelbo = 3,
  live = 4,
  /** Another kind of live show. */
  otherLive = 5,
  special = 6,
  newCustomer = 7,
}

/** What a full reduction counts: all orders of the shop, or some goods. */
export enum FullReduction {
  none = 0,
  shop = 1,
  goods = 2,
}

/** The promotion frame that lies over a goods' picture, in three sizes. */
export interface AtmosphereInfo {
  /** For thumbnails and tiles. */
  searchUrl?: string
  /** For goods cards. */
  listUrl?: string
  /** For the goods detail. */
  detailUrl?: string
}

/** A goods item as the lists of the back end deliver it. Lists differ in what they fill. */
export interface GoodsCardItem {
  goodsId?: string | number
  /** The goods id in lists that send it under this name. */
  id?: string | number

  imageUrl?: string
  image?: string
  goodsImageUrl?: string
  mainUrl?: string
  atmosphereFlag?: Flag
  atmosphereInfo?: AtmosphereInfo | null

  /** May hold markup. */
  title?: string
  goodsName?: string
  subTitle?: string
  /** The article number. */
  spuCode?: string

  /** What the goods costs at least. */
  shopPrice?: Price
  minSkuSalePrice?: Price
  minSkuSalePrice4Seller?: Price
  goodsPrice?: Price
  price?: Price
  /** Before a price drop. */
  oriPrice?: Price
  originPrice?: Price

  /** The number of sales, ready to be shown. */
  salesStr?: string
  sales?: string | number

  mktActivity?: string | CodeOf<Activity>[] | null
  activityTag?: string[] | null
  couponTag?: string[] | null
  goodsTagList?: { simpleCssIcon: string }[] | null
  isSpecialOffer?: Flag
  isGoodGoods?: Flag
  isGiftGoods?: Flag
  /** Offered to new customers. */
  isNewCustGoods?: Flag
  fullReduceFlag?: CodeOf<FullReduction> | null

  saleRegionName?: string
  localSeller?: Flag
  sellerType?: CodeOf<SellerType>
  isFactoryGoods?: Flag
  /** The buyer has bought it before. */
  isOrderGoods?: Flag
  /** Whether it is among the buyer's favourites. */
  collected?: 'yes' | 'no'
}

/** A goods that is offered in place of another one. */
export interface RecommendedSpu {
  id: number
  imageUrl: string
  title: string
  spuCode: string
  atmosphereFlag: boolean
  atmosphereInfo: AtmosphereInfo | null
}

/** What a feed of recommended goods is asked by. */
export interface RecommendQuery {
  /** The page, from 1. */
  index: number
  size: number
  /** The place that shows the feed. */
  position: string
  classifyId?: string | number
  objectId?: string | number
}

/** What a page shows of the goods that the buyer comes from. */
export interface SeenGoods {
  imgUrl: string
  name: string
  price: string | number
  /** The promotion frame of the picture. */
  searchUrl?: string
  isSpecialOffer?: boolean
}
