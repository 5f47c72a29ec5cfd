import type { Id } from '@/api'
import { is, isSameId, numericId, type CodeOf } from '@/api/codes'
import {
  SearchMode,
  type GoodsSearchQuery,
  type SearchPlace,
  type SimilarGoodsQuery,
} from '@/api/records/search'
import { SellerType } from '@/api/records/seller'
import { goodsFilter } from '@/components/browse/filters'
import { unsorted, type Sorting } from '@/components/browse/sorting'
import type { ComprehensiveSearchContext } from '@/norvane-df/store/storeExt'
import type { Query } from '@/shell'

/** What a result page looks for, and where. */
export interface Search {
  /** What the search box names: words, a category or a brand. */
  tab: string
  words: string
  /** The category that the page was opened for or the buyer has chosen, and the part of it that counts. */
  startCategoryId?: string | number
  goodsCategoryId?: string | number
  /** Some parts of this category can be chosen. */
  tagsOf?: string
  brandList: string[] | null
  ofBrand: boolean
  isSpecialOffer: boolean
  sellerType: CodeOf<SellerType> | null
  isGoodsFactory?: string

  searchMode: SearchMode
  comprehensiveId: string | number
  streetId: string | number
  regionId: string | number | null
  regionShortName: string

  sorting: Sorting<GoodsSearchQuery>
  /** As the drawer shows it. Typed values count at once, the others by `takeFilter`. */
  filter: typeof goodsFilter.empty
  goodsCategoryIdList: Id[] | null
  mktActivityType: string | null

  /** What replies have told, for later requests. */
  goodsSearchwordsStatisticsId: number | null
  handleWordsPinyinFlag: boolean | null
}

/** Nothing that narrows the results down. */
const everything = {
  startCategoryId: undefined,
  goodsCategoryId: undefined,
  tagsOf: undefined,
  brandList: null,
  ofBrand: false,
  sorting: unsorted,
  filter: goodsFilter.empty,
  goodsCategoryIdList: null,
}

const nothing: Search = {
  ...everything,
  tab: '',
  words: '',
  isSpecialOffer: false,
  sellerType: null,
  searchMode: SearchMode.noMarket,
  comprehensiveId: '',
  streetId: '',
  regionId: null,
  regionShortName: '',
  mktActivityType: null,
  goodsSearchwordsStatisticsId: null,
  handleWordsPinyinFlag: null,
}

/** The market that the buyer has come from, if any. */
const marketOf = (market: ComprehensiveSearchContext) => (market.comprehensiveId ? market : undefined)

type Opened = Query<'/pages/module/recommend/search-result'>

type Start = (value: string, query: Opened, market: ComprehensiveSearchContext) => Partial<Search>

/** The ways to open a result page. The first key that is there decides, even when it is empty. */
const starts: [key: keyof Opened, start: Start][] = [
  [
    'goodsCategoryId',
    (id, { name = '', sellerType }) => ({
      tab: name,
      startCategoryId: id,
      goodsCategoryId: id,
      tagsOf: id,
      sellerType: is(sellerType, SellerType.local) ? SellerType.local : null,
    }),
  ],
  [
    'brandList',
    (brand, _, market) => ({ tab: brand, brandList: [brand], ofBrand: true, ...marketOf(market) }),
  ],
  ['isSpecialOfferPage', words => ({ tab: words, words, isSpecialOffer: true })],
  ['comprehensiveWords', (words, _, market) => ({ tab: words, words, ...marketOf(market) })],
  ['carWords', words => ({ tab: words, words })],
]

const byWords: Start = (words, { regionId = 'null', regionShortName = '', isGoodsFactory }, market) => ({
  tab: words,
  words,
  regionId,
  regionShortName,
  isGoodsFactory,
  searchMode: SearchMode.everywhere,
  ...marketOf(market),
})

/** What a page that is opened with these values looks for first. */
export function startSearch(query: Opened, market: ComprehensiveSearchContext): Search {
  const [key, start] = starts.find(([name]) => name in query) ?? ['words', byWords]
  return { ...nothing, ...start(query[key] ?? '', query, market) }
}

/** Begins with other words in the same place. */
export const searchAnew = (search: Search, words: string) => Object.assign(search, everything, { tab: words })

/** "确定" of the drawer: a page that was opened for a brand keeps to it unless others are ticked. */
export function takeFilter(search: Search) {
  const { goodsCategoryIdList, brandList } = search.filter
  search.goodsCategoryIdList = goodsCategoryIdList
  if (brandList?.length || !search.ofBrand) search.brandList = brandList
}

/** "重置" of the drawer. */
export const forgetFilter = (search: Search) =>
  Object.assign(search, { goodsCategoryIdList: null, brandList: null })

/** A tap on an activity; on the chosen one it gives that up. */
export const chooseActivity = (search: Search, type: string) =>
  Object.assign(search, { mktActivityType: search.mktActivityType === type ? null : type })

/** The category that counts already is given up. */
export function chooseCategory(search: Search, id?: Id) {
  const isGivenUp = isSameId(id, search.startCategoryId)
  search.startCategoryId = search.goodsCategoryId = isGivenUp ? undefined : id
}

/** A part of the category that the page was opened for, or all of it, in place of any other category. */
export function choosePart(search: Search, id: string | number = search.tagsOf!) {
  search.startCategoryId = search.tagsOf
  search.goodsCategoryId = id
}

/** Every search but the first one of a category goes by what the search box names. A brand is no word. */
export const wordsOf = ({ ofBrand, tab }: Search) => (ofBrand ? '' : tab)

/** Where every call looks. */
const place = ({ searchMode, isSpecialOffer, regionId, isGoodsFactory }: Search) => {
  const from: SearchPlace['from'] =
    searchMode === SearchMode.inMarket
      ? 'comprehensiveMarketGoods'
      : isSpecialOffer
        ? 'specialPriceGoods'
        : ''
  return { from, regionId, isGoodsFactory }
}

/** The market of the page, as most calls want it. */
const market = ({ searchMode, comprehensiveId, streetId }: Search) =>
  searchMode === SearchMode.inMarket
    ? { comprehensiveId: numericId(comprehensiveId), streetId: numericId(streetId || 0) }
    : { comprehensiveId: null, streetId: null }

/** The street of the market that the buyer has come from, which others go by. */
const streetOf = ({ searchMode }: Search, { streetId }: ComprehensiveSearchContext) =>
  (searchMode === SearchMode.inMarket && streetId) || null

/** What all calls for found goods and shops say. */
const common = (search: Search) => ({
  ...place(search),
  ...market(search),
  goodsCategoryId: search.goodsCategoryId,
  words: search.words,
  salesAsc: search.sorting.order.salesAsc ?? null,
  priceAsc: search.sorting.order.priceAsc ?? null,
  brandList: search.brandList,
  mktActivityType: search.mktActivityType,
})

const typed = ({ filter: { minSalePrice, maxSalePrice, startWholesale } }: Search) => ({
  minSalePrice,
  maxSalePrice,
  startWholesale,
})

export const goodsQuery = (search: Search) => ({
  ...common(search),
  ...typed(search),
  filterRank1GoodsCategoryIdList: search.goodsCategoryIdList,
})

/** What a request for goods says as it is sent: the first reply to a search tells some of it for the next pages. */
export const latestOf = ({ sellerType, goodsSearchwordsStatisticsId, handleWordsPinyinFlag }: Search) => ({
  sellerType,
  goodsSearchwordsStatisticsId,
  handleWordsPinyinFlag,
})

/** For words that have found nothing. */
export const relatedQuery = (search: Search) => ({
  ...place(search),
  comprehensiveId: search.comprehensiveId,
  streetId: search.streetId,
  goodsCategoryId: '',
  words2: search.words,
})

export const shopQuery = (search: Search) => ({ ...common(search), sellerType: search.sellerType })

/** For goods like the one that a search has proposed. */
export const similarQuery = (search: Search, context: ComprehensiveSearchContext, like: Anchor) => ({
  ...place(search),
  comprehensiveId: search.searchMode === SearchMode.inMarket ? String(search.comprehensiveId) : null,
  streetId: streetOf(search, context),
  ...like,
})
export type Anchor = Pick<SimilarGoodsQuery, 'goodsId' | 'goodsCategoryRank3Id'>

/** For what the search can be narrowed down by. */
export const filterQuery = (search: Search, context: ComprehensiveSearchContext) => ({
  ...place(search),
  comprehensiveId: market(search).comprehensiveId,
  streetId: streetOf(search, context),
  goodsCategoryId: search.goodsCategoryId,
  words: search.words,
  brandList: search.brandList,
  sellerType: search.sellerType,
  goodsSearchwordsStatisticsId: search.goodsSearchwordsStatisticsId,
  pageNum: 1,
  pageSize: 10,
})

/** For the activities that the found goods take part in. */
export const activityQuery = (search: Search) => ({
  ...common(search),
  ...typed(search),
  goodsCategoryIdList: search.goodsCategoryIdList,
  sellerType: search.sellerType,
  goodsSearchwordsStatisticsId: search.goodsSearchwordsStatisticsId,
  pageNum: 1,
  pageSize: 20,
})
