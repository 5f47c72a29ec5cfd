import type { Id } from '../entry'
import type { GoodsCardItem } from './goods'

/** A comprehensive market with its streets, as the blocks of the home feed and the market tab show it. */
export interface MarketRecord {
  collectionId: Id
  collectionImage: string
  streetList: StreetCategoryEntry[] | null
}

/** A picture of the market tab's carousel. */
export interface MarketCarouselEntry {
  image: string
  /** "street" leads to a street; anything else to the whole market. */
  type: string
  comprehensiveId: Id
  streetId?: Id
  streetName?: string
}

export interface MarketShopCard {
  id: Id
  imageUrl: string
  /** When it is empty, `sellerNo` is shown. */
  sellerName: string
  sellerNo: string
  mainBusiness: string
  recommendedReason: string
  goodsList: GoodsCardItem[] | null
}

export interface MarketBrandEntry {
  id?: Id
  /** The name, and what is searched for. */
  brand: string
  brandImage: string
}

export interface MarketBrands {
  /** The market has shops. */
  isHaveSeller: boolean
  brandList: MarketBrandEntry[] | null
}

/** The brands of a market under one index key. */
export interface MarketBrandGroup {
  key: string
  newBrandList: { name: string; logoUrl: string }[] | null
}

export interface MarketStreetEntry {
  id: Id
  streetName: string
  streetImage: string
  rankList: StreetCategoryEntry[] | null
}

/** A category of a street, or a street itself where a market lists its streets by name. */
export interface StreetCategoryEntry {
  id: Id
  rankName: string
}

/** A category of a whole market. */
export interface MarketRankEntry {
  rankId: Id
  rankName: string
}

/** What the goods of a market are asked by. */
export interface MarketGoodsQuery {
  /** The market. */
  objectId: Id
  /** The `rankId` of a category. */
  categoryId?: Id | null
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
  objectId: Id
  /** A category of the street. */
  rankId?: Id | null
  saleOrder?: 'asc' | 'desc'
  priceOrder?: 'asc' | 'desc'
}
