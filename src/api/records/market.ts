import type { GoodsCardItem } from './goods'

/** A comprehensive market with its streets, as the blocks of the home feed and the market tab show it. */
export interface MarketRecord {
  collectionId: number
  collectionImage: string
  streetList: StreetCategoryEntry[]
}

/** A picture of the market tab's carousel. */
export interface MarketCarouselEntry {
  image: string
  /** "street" leads to a street; anything else to the whole market. */
  type: string
  comprehensiveId: number
  streetId?: number
  streetName?: string
}

export interface MarketShopCard {
  id: number
  imageUrl: string
  /** When it is empty, `sellerNo` is shown. */
  sellerName: string
  sellerNo: string
  mainBusiness: string
  recommendedReason: string
  goodsList: GoodsCardItem[]
}

export interface MarketBrandEntry {
  id?: number
  /** The name, and what is searched for. */
  brand: string
  brandImage: string
}

export interface MarketBrands {
  /** The market has shops. */
  isHaveSeller: boolean
  brandList: MarketBrandEntry[]
}

/** The brands of a market under one index key. */
export interface MarketBrandGroup {
  key: string
  newBrandList: { name: string; logoUrl: string }[]
}

export interface MarketStreetEntry {
  id: number
  streetName: string
  streetImage: string
  rankList: StreetCategoryEntry[]
}

/** A category of a street, or a street itself where a market lists its streets by name. */
export interface StreetCategoryEntry {
  id: number
  rankName: string
}

/** A category of a whole market. */
export interface MarketRankEntry {
  rankId: number
  rankName: string
}

/** What the goods of a market are asked by. */
export interface MarketGoodsQuery {
  /** The market. */
  objectId: string | number
  /** The `rankId` of a category. */
  categoryId?: number | null
  minSalePrice?: string | null
  maxSalePrice?: string | null
  startWholesale?: string | null
  /** The name of one brand. */
  brandList?: string | null
  saleOrder?: 'asc' | 'desc'
  priceOrder?: 'asc' | 'desc'
}

/** What the goods of a street are asked by. */
export interface StreetGoodsQuery {
  /** The street. */
  objectId: string | number
  /** A category of the street. */
  rankId?: number | null
  saleOrder?: 'asc' | 'desc'
  priceOrder?: 'asc' | 'desc'
}
