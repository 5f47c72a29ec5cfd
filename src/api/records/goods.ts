/** An amount as the back end sends it. */
export type Price = string | number | null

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
  atmosphereFlag?: boolean | number | string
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

  /** Codes of the marketing activities that apply. */
  mktActivity?: string | string[] | null
  activityTag?: string[] | null
  couponTag?: string[] | null
  goodsTagList?: { simpleCssIcon: string }[] | null
  isSpecialOffer?: boolean | number
  isGoodGoods?: boolean | number
  isGiftGoods?: boolean | number
  /** 1: offered to new customers. */
  isNewCustGoods?: number | string
  /** 1: for the whole shop; any other number but 0: for this goods. */
  fullReduceFlag?: number | string | null

  saleRegionName?: string
  localSeller?: boolean | number
  /** 1: local warehouse; 2: factory. */
  sellerType?: number | string
  isFactoryGoods?: boolean | number
  /** The buyer has bought it before. */
  isOrderGoods?: boolean | number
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
