import type { CodeOf } from '../codes'
import type { Id, PageQuery } from '../entry'
import type { LocalStoreItem } from './category'
import type { GoodsCardItem } from './goods'
import type { DynamicLink } from './link'
import type { SellerType } from './seller'

/** Where a search looks, once the buyer has come from a market. */
export enum SearchMode {
  /** He hasn't. */
  noMarket = 0,
  everywhere = 1,
  inMarket = 2,
}

/** What a buyer has done with a goods that a search led to. */
export interface SearchRecord {
  goodsId?: Id
  searchwords: string
  entryType: 'detail' | 'shopping_cart' | 'buy_now'
  /** Its place among the results. */
  goodsIndex?: string | number
}

/** Where a search looks. Calls differ in what they send as numbers, as texts or not at all. */
export interface SearchPlace {
  /** "comprehensiveMarketGoods" keeps to a market, "specialPriceGoods" puts special offers first. */
  from?: '' | 'comprehensiveMarketGoods' | 'specialPriceGoods'
  comprehensiveId?: string | number | null
  /** Without one the whole market counts. */
  streetId?: string | number | null
  /** A sales region. The text "null" stands for none, too. */
  regionId?: string | number | null
  /** "1": only what factories send. */
  isGoodsFactory?: string | null
}

/** What goods and shops are searched by. Whatever is empty doesn't count. */
export interface SearchQuery extends PageQuery, SearchPlace {
  /** A category of any rank. */
  goodsCategoryId?: string | number | null
  words?: string
  salesAsc?: 'asc' | 'desc' | null
  priceAsc?: 'asc' | 'desc' | null
  brandList?: string[] | null
  sellerType?: CodeOf<SellerType> | null
  /** The type of an activity, "0" for any. */
  mktActivityType?: string | null
  /** What the first reply to these words has given. */
  goodsSearchwordsStatisticsId?: number | null
}

export interface GoodsSearchQuery extends SearchQuery {
  /** Words that have found nothing: goods that have something in common with them. */
  words2?: string
  /** False: the words mean what they say. */
  handleWordsPinyinFlag?: boolean | null
  minSalePrice?: string | number | null
  maxSalePrice?: string | number | null
  /** The largest minimum order. */
  startWholesale?: string | number | null
  goodsCategoryIdList?: Id[] | null
  /** The same, as the search page sends it. */
  filterRank1GoodsCategoryIdList?: Id[] | null

  /** Only this shop's goods. */
  sellerId?: string | number
  /** 1: the category is one of the shop's own. */
  isSellerClass?: number | null
  /** Only what counts for this reduction of the shop. */
  reduceActivityId?: string | number | null
  /** Only some of these. */
  appointGoodsIdList?: (string | number)[] | null
  /** By how new they are, or by how much they are looked at. */
  createDateAsc?: 'asc' | 'desc' | null
  totalBrowseAsc?: 'asc' | 'desc' | null
}

/** What a goods search tells beside the goods. */
export interface SearchFindings {
  /** Shops of the local warehouse that have such goods. */
  shops?: LocalStoreItem[] | null
  /** There are special offers among the goods; they come first. */
  hasSpecialPriceGoods?: boolean
  /** To be sent back with later searches for the same. */
  goodsSearchwordsStatisticsId?: number | null

  /** What has been searched for, and what was typed. */
  words?: string
  wordsOrigin?: string
  /** Words may be corrected, and these were. */
  handleWordsPinyinFlag?: boolean
  handleWordsPinyinResult?: boolean

  /** Goods like this one are worth showing. */
  showSameCategory3List?: boolean
  sameCategory3GoodsId?: Id
  sameCategory3Id?: Id
}

/** What goods of the same third-rank category are asked by. */
export interface SimilarGoodsQuery extends PageQuery, SearchPlace {
  goodsCategoryRank3Id: Id
  goodsId: Id
}

/** A region whose sellers a search can keep to. */
export interface SalesRegion {
  /** None for all regions. */
  id: number | null
  regionShortName: string
}

/** What the input of a search proposes. */
export interface SearcherInfo {
  /** Searched for when nothing is typed. */
  tip?: string | null
  recommends?: string[] | null
}

export enum Trend {
  rising = 1,
  falling = 2,
  unchanged = 3,
}

/** A row of the hot searches. */
export interface HotSearch extends DynamicLink {
  title: string
  isHot?: boolean
  isNew?: boolean
  activityInstructions?: string
  hotNum?: number
  isChange?: CodeOf<Trend>
}

/** What a buyer thinks of a search. */
export interface SearchFeedback {
  searchwords: string
  feedbackContent: string
  feedbackAnnexIds: Id[]
}

/** A goods that a search has found. */
export interface FoundGoods extends GoodsCardItem {
  goodsServiceTagList?: string[] | null
  saleUnit?: string
  /** The smallest quantity that is sold. */
  startWholesale?: number
  /** How many of its buyers have come back, in percent. */
  returnRate?: string | number | null
  sellerId?: Id
  /** The shop's name as it is shown. */
  sellerNo?: string
}

/** What the page of results looks for. Only words go with the buyer's region. */
export type SearchStart =
  | { words: string; regionId?: string; regionShortName?: string; isGoodsFactory?: '1' }
  | { goodsCategoryId: Id; name: string; sellerType?: SellerType.local }
  | { brandList: string }
  | { isSpecialOfferPage: string }
  | { comprehensiveWords: string }
  | { carWords: string }

/** Where other words are typed: `back` 2 has the results take the place of that page. */
export interface SearchAgain {
  search?: string
  back?: 2
}
