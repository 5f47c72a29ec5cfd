/*
 * Narrows the catalogue by place, seller and activity, then by words, and answers with pages of
 * goods or shops and with the filters that fit the hits. Searches by words run through search,
 * which takes its candidates from goodsWithin and keeps both the typed and the corrected words.
 * Filters and shop choices are worked out from the whole list of hits, while paged cuts the list
 * before foundGoods or shopRow builds the rows. Regions and local shops are derived from the seed
 * once, when the module loads.
 */
import type { CategoryFilterOptions } from '../../src/api/records/category'
import { Activity } from '../../src/api/records/goods'
import type { FoundGoods, GoodsSearchQuery, SearchPlace, SearchQuery } from '../../src/api/records/search'
import { SellerType } from '../../src/api/records/seller'
import { paged, refuse, type Answers } from '../answer'
import type { Buyer } from '../buyer'
import { now } from '../clock'
import { activitiesOf, goodsCards } from '../records/goodsCard'
import { shopRow } from '../records/shopRow'
import { correctWords } from '../search/corrections'
import { searchGoods } from '../search/goods'
import { findRelated, priceFor, suggestWords } from '../search/words'
import { categories, findCategory, findGoods, goods, goodsIn, type Goods } from '../seed/catalogue'
import { servicePromises } from '../seed/descriptions'
import { hotSearches } from '../seed/hotSearches'
import { findMarket, findStreet } from '../seed/markets'
import { isSpecial } from '../seed/promotions'
import { shops } from '../seed/shops'

/**
 * Ids count from 1 in the order in which the cities first occur, so a region id of 0 matches none
 * and leaves a search unrestricted.
 */
const salesRegions = [...new Set(shops.map(({ city }) => city))].map((city, index) => ({
  id: index + 1,
  regionShortName: city,
}))

/** A text that says "null" means no value, as the app's addresses have it. */
const given = <Value>(value: Value) => (value === 'null' ? undefined : value)

/**
 * A street id that is missing, 0 or no number stands for the whole market, whose streets are then
 * joined in their order.
 */
function marketGoods({ from, comprehensiveId, streetId }: SearchPlace) {
  if (from !== 'comprehensiveMarketGoods') return goods
  const market = findMarket(comprehensiveId) ?? refuse('市场不存在或已关闭')
  if (!Number(streetId)) return market.streets.flatMap(street => street.goods)
  return (findStreet(streetId) ?? refuse('街道不存在或已关闭')).goods
}

type Query = SearchPlace & Partial<Pick<SearchQuery, 'sellerType' | 'mktActivityType'>>

/** The goods of the market, region, sellers and activity that a search keeps to. */
export function goodsWithin({ sellerType, mktActivityType, ...place }: Query, time = 0): Goods[] {
  const region = salesRegions.find(({ id }) => id === Number(place.regionId))
  const type = place.isGoodsFactory === '1' ? SellerType.factory : given(sellerType)
  // An activity sent as the text '0' is truthy yet becomes 0, which the pair [0, activity] always
  // holds, so it keeps goods with at least one running activity; '3' keeps only goods with
  // activity 3. The time is used for this test alone, so calls without an activity may leave it
  // out.
  return marketGoods(place).filter(
    item =>
      (!region || item.shop.city === region.regionShortName) &&
      (!type || item.shop.sellerType === Number(type)) &&
      (!mktActivityType ||
        activitiesOf(item, time).some(activity => [0, activity].includes(Number(mktActivityType)))),
  )
}

/** All goods of a search, with the words that it has gone by. */
function search(query: GoodsSearchQuery, time: number) {
  const { words: wordsOrigin = '', words2, handleWordsPinyinFlag, from } = query
  const among = goodsWithin(query, time)
  // Only an explicit false switches the correction off; a missing flag leaves it on.
  const words = handleWordsPinyinFlag === false ? wordsOrigin : correctWords(wordsOrigin)
  const found = words2 ? findRelated(words2, among) : searchGoods({ ...query, words }, among)
  const specials = from === 'specialPriceGoods' ? found.filter(isSpecial) : []
  // A requested order by sales or price stands. Otherwise the specials move to the front and the
  // Set drops their second occurrence: hits A, B, C with B special become B, A, C.
  const isSorted = query.salesAsc || query.priceAsc
  return {
    words,
    wordsOrigin,
    found: isSorted ? found : [...new Set([...specials, ...found])],
    hasSpecialPriceGoods: specials.length > 0,
  }
}

/** So few hits leave room for goods like the first. */
const few = 5

const activityNames = {
  [Activity.flashSale]: '限时秒杀',
  [Activity.tagged]: '满减优惠',
  [Activity.kelbo]: '购返Kelbo',
  [Activity.special]: '天天特价',
  [Activity.newCustomer]: '新客专享',
}

/** Two ranks of the categories that some goods lie in. */
function rankList(found: Goods[]): CategoryFilterOptions['rankList'] {
  const known = new Set(found.flatMap(({ categoryIds }) => categoryIds))
  const isKnown = ({ goodsCategoryId }: { goodsCategoryId: number }) => known.has(goodsCategoryId)
  // Each second rank is copied before its children are replaced, as the narrowed list would
  // otherwise be written into the shared catalogue.
  return categories
    .flatMap(({ children }) => children.filter(isKnown))
    .map(second => ({ ...second, children: second.children!.filter(isKnown) }))
}

/** Whatever looks for goods and shops by words, categories, brands and places. */
export const answers = {
  'index.getGoodsByRank2': ({ world, buyer, body }) => {
    const { found, words, ...findings } = search(body, now(world))
    const page = paged(found, body)
    // localShops runs from near to far, so the first shop with at least 5 hits is the nearest. The
    // hits of all pages count, not just those of this one.
    const nearest =
      words && !body.sellerId
        ? localShops.find(shop => found.filter(item => item.shop === shop).length >= few)
        : undefined
    const [first] = found
    // A statistics id sent along is kept; a new one is drawn only if there are words. With 1 to 5
    // hits for words, the third category of the first hit is named; with no hits there is no goods
    // to take it from.
    return {
      ...page,
      rows: foundGoods(page.rows, buyer, words),
      shops: nearest && [shopRow(nearest, found, words)],
      ...findings,
      words,
      handleWordsPinyinFlag: body.handleWordsPinyinFlag !== false,
      handleWordsPinyinResult: words !== findings.wordsOrigin,
      goodsSearchwordsStatisticsId: body.goodsSearchwordsStatisticsId ?? (words ? world.nextId() : null),
      ...(words &&
        first &&
        found.length <= few && {
          showSameCategory3List: true,
          sameCategory3GoodsId: first.goodsId,
          sameCategory3Id: first.categoryIds[2],
        }),
    }
  },

  'index.searchSameCategory3List': ({ buyer, body }) => {
    const { goodsId, goodsCategoryRank3Id } = body
    const similar = goodsIn(goodsCategoryRank3Id, goodsWithin(body)).filter(
      item => item !== findGoods(goodsId),
    )
    const page = paged(searchGoods({ salesAsc: 'desc' }, similar), body)
    return { ...page, rows: foundGoods(page.rows, buyer) }
  },

  'classify.shopForCategoryPage': ({ world, body }) => {
    const { found, words, wordsOrigin } = search(body, now(world))
    const { found: all } = search({ ...body, words: '' }, now(world))
    // Names are held against the words as typed, not as corrected. Without the check for empty
    // words every shop would count as named, since each name includes ''.
    const named = shopsOf(all).filter(({ name }) => wordsOrigin && name.includes(wordsOrigin))
    const page = paged([...new Set([...named, ...shopsOf(found)])], body)
    // A shop found by its name may have no goods that match the words, so its row draws on the
    // search without words.
    const rows = page.rows.map(shop => shopRow(shop, named.includes(shop) ? all : found, words))
    return { ...page, rows, data: rows }
  },

  'classify.screenList': ({ world, body }) => {
    const { found } = search(body, now(world))
    // Goods are grouped by their first rank until a category is chosen, then by their third: goods
    // in [1, 12, 123] count under 1 or under 123.
    const rank = body.goodsCategoryId ? 2 : 0
    const categoryIds = new Set(found.map(item => item.categoryIds[rank]))
    return {
      data: {
        categoryList: [...categoryIds].map(id => {
          const { goodsCategoryId, goodsCategoryName } = findCategory(id)!
          return { goodsCategoryId, goodsCategoryName }
        }),
        brandList: [...new Set(found.map(({ brand }) => brand))],
        rankList: rankList(found),
      },
    }
  },

  'index.getSearchActivityType': ({ world, body }) => {
    // The chosen activity is dropped here, or the list would shrink to the activities of goods
    // that have it.
    const { found } = search({ ...body, mktActivityType: null }, now(world))
    const running = new Set(found.flatMap(item => activitiesOf(item, now(world))))
    const types = Object.entries(activityNames).filter(([code]) => running.has(Number(code)))
    return { data: types.map(([dictValue, dictLabel]) => ({ dictValue, dictLabel })) }
  },

  'index.getListRank3': ({ query }) => ({ data: findCategory(query.rank2Id)?.children ?? [] }),
  'index.getRegionListByBuyerId': () => ({ data: salesRegions }),
  'index.associationWords': ({ query }) => ({ data: suggestWords(query.searchWord ?? '') }),
  'index.getlHotSearchList': ({ query }) => paged(hotSearches, query),
} satisfies Answers

const shopsOf = (found: Goods[]) => [...new Set(found.map(({ shop }) => shop))]

/**
 * filter yields a new array, so sorting it leaves the order of shops alone.
 */
const localShops = shops
  .filter(({ sellerType }) => sellerType === SellerType.local)
  .sort((one, other) => one.distance - other.distance)

/**
 * Cards and goods are matched by index, so goodsCards has to return one card for each goods in the
 * given order.
 */
export const foundGoods = (found: Goods[], buyer: Buyer, words?: string): FoundGoods[] =>
  goodsCards(found, buyer).map((card, index) => {
    const { goodsId, skus, shop } = found[index]
    const price = priceFor(found[index], words)
    // Fields after the card replace its own of the same name. The return rate runs from 20 to 79:
    // a goodsId of 125 gives 20 + 5 = 25.
    return {
      ...card,
      price,
      shopPrice: price,
      minSkuSalePrice: price,
      // A mark of the goods says so already.
      goodsServiceTagList: servicePromises(found[index])
        .map(({ name }) => name)
        .filter(name => name !== '工厂直发'),
      saleUnit: skus[0].saleUnit,
      startWholesale: skus[0].startWholesale,
      returnRate: 20 + (goodsId % 60),
      sellerId: shop.id,
      sellerNo: shop.name,
    }
  })
