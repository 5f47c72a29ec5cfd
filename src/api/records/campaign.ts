import type { Flag } from '../codes'
import type { Id } from '../entry'
import type { RankedCategory } from './category'
import type { GoodsCardItem, Price } from './goods'

export interface CollectionId {
  collectionId: Id
}

/** What stands above a collection of goods or shops. */
export interface CollectionHead {
  bannerImage: string
  collectionName: string
}

/** A category that the goods of a collection lie in. */
export type CollectionCategory = NonNullable<RankedCategory['children']>[number]

export interface ActivityId {
  activityId?: Id
}

/** What stands above a system activity. */
export interface ActivityHead {
  bannerImage: string
  activityName: string
}

/** Where a buyer looks among the hand-picked goods. */
export interface PickedPlace {
  rank1Id: Id
  rank2Id: Id
  words: string
}

export interface PickedGoodsQuery extends PickedPlace {
  minSalePrice?: string | null
  maxSalePrice?: string | null
  /** The largest minimum order. */
  startWholesale?: string | null
  /** The name of a single brand. */
  brandList?: string | null
  salesAsc?: 'asc' | 'desc'
  priceAsc?: 'asc' | 'desc'
}

/** A goods that the market itself recommends. */
export interface PickedGoods extends Pick<GoodsCardItem, 'atmosphereFlag' | 'atmosphereInfo'> {
  goodsId: Id
  imageUrl: string
  title: string
  isSpecialOffer?: Flag
  recommendedReason?: string
  price: Price
  sales?: string | number
}

/** What the page of a system activity is opened with. Which call knows its picture depends on where the link stood. */
export interface ActivityQuery {
  activityId: Id
  sourceType?: string
  id?: Id
  name?: string
  itemId?: Id
}
