/*
 * Checks how the values that a result page is opened with become a search, and how that search
 * becomes the query of each call. The functions work on a plain `Search` object without a page or
 * a store. Some of them change it in place, so the steps within a test build on each other.
 */
import { describe, expect, it, test } from 'vitest'
import type { ComprehensiveSearchContext } from '@/norvane-df/store/storeExt'
import {
  activityQuery,
  chooseActivity,
  chooseCategory,
  choosePart,
  filterQuery,
  forgetFilter,
  goodsQuery,
  relatedQuery,
  shopQuery,
  similarQuery,
  startSearch,
  takeFilter,
  wordsOf,
} from './search'

/**
 * Its mode 2 has no effect: without a `comprehensiveId` the whole context is left out of the
 * search.
 */
const noMarket: ComprehensiveSearchContext = { comprehensiveId: '', streetId: '', searchMode: 2 }
const inMarket: ComprehensiveSearchContext = { comprehensiveId: '601', streetId: '6011', searchMode: 2 }
/**
 * The buyer still has the market in the store but has chosen to look everywhere, so typed words
 * must not be narrowed to it.
 */
const fromMarket: ComprehensiveSearchContext = { ...inMarket, searchMode: 1 }
/**
 * The ids come as strings from the context and go out as numbers in most calls.
 */
const market = { from: 'comprehensiveMarketGoods', comprehensiveId: 601, streetId: 6011 }
const everywhere = { from: '', comprehensiveId: null, streetId: null }

describe('the first search', () => {
  it.each([
    [
      'a category, whatever words there are',
      { words: '锤子', goodsCategoryId: '10101', name: '螺丝刀' },
      inMarket,
      { words: '', goodsCategoryId: '10101', ...everywhere, regionId: null },
    ],
    ['a brand in a market', { brandList: '匠铎' }, inMarket, { words: '', brandList: ['匠铎'], ...market }],
    ['a brand', { brandList: '匠铎', sellerType: 'null' }, noMarket, { brandList: ['匠铎'], ...everywhere }],
    [
      'special offers',
      { isSpecialOfferPage: '', words: '锤子' },
      inMarket,
      { ...everywhere, words: '', from: 'specialPriceGoods' },
    ],
    [
      'words from a market',
      { comprehensiveWords: '锤子' },
      inMarket,
      { words: '锤子', ...market, regionId: null },
    ],
    ['words from the purchase list', { carWords: '锤子' }, inMarket, { words: '锤子', ...everywhere }],
    [
      'typed words',
      { words: 'M6&M8 50%' },
      noMarket,
      { words: 'M6&M8 50%', ...everywhere, regionId: 'null' },
    ],
    ['typed words in a market', { words: '锤子' }, inMarket, { words: '锤子', ...market }],
    ['typed words everywhere again', { words: '锤子' }, fromMarket, { words: '锤子', ...everywhere }],
    [
      'words among what factories send in a region',
      { words: '锤子', regionId: '3', isGoodsFactory: '1' },
      noMarket,
      { regionId: '3', isGoodsFactory: '1' },
    ],
    ['nothing in particular', {}, noMarket, { words: '', ...everywhere }],
  ])('is for %s', (_, query, context, wanted) => {
    // Only the listed fields are compared, so a case names just what matters to it.
    expect(goodsQuery(startSearch(query as Record<string, string>, context))).toMatchObject(wanted)
  })

  // The first query for a category has empty words, though the box shows its name; later searches
  // go by that name.
  it('goes by the words in the box from then on, of which a brand is none', () => {
    expect(wordsOf(startSearch({ goodsCategoryId: '10101', name: '螺丝刀' }, noMarket))).toBe('螺丝刀')
    expect(wordsOf(startSearch({ brandList: '匠铎' }, noMarket))).toBe('')
  })
})

test('each call names the market in its own way', () => {
  const search = startSearch({ words: '锤子' }, inMarket)
  // The same market after the buyer has given up the street in the store, while the search still
  // holds 6011.
  const left = { ...inMarket, streetId: '' }
  const like = { goodsId: 1, goodsCategoryRank3Id: 2 }
  expect(shopQuery(search)).toMatchObject(market)
  expect(activityQuery(search)).toMatchObject(market)
  expect(relatedQuery(search)).toMatchObject({ words2: '锤子', comprehensiveId: '601', streetId: '6011' })
  expect(relatedQuery(search)).not.toHaveProperty('words')
  // The street comes from the store's context here, so it is null, although the market's id still
  // comes from the search.
  expect(filterQuery(search, left)).toMatchObject({ ...market, streetId: null })
  expect(similarQuery(search, left, like)).toMatchObject({ ...like, comprehensiveId: '601', streetId: null })
  expect(similarQuery(search, inMarket, like)).toMatchObject({ streetId: '6011' })
  // Looking everywhere drops the street too, even though the context still has one.
  search.searchMode = 1
  expect(similarQuery(search, inMarket, like)).toMatchObject({ comprehensiveId: null, streetId: null })
})

test('what is typed into the drawer counts at once, what is ticked when it is confirmed', () => {
  const search = startSearch({ words: '锤子' }, noMarket)
  // The filter is replaced, not changed in place: it starts as the shared `goodsFilter.empty`,
  // which other searches use as well.
  search.filter = { ...search.filter, minSalePrice: '5', goodsCategoryIdList: [10000], brandList: ['匠铎'] }
  expect(goodsQuery(search)).toMatchObject({
    minSalePrice: '5',
    filterRank1GoodsCategoryIdList: null,
    brandList: null,
  })
  takeFilter(search)
  expect(goodsQuery(search)).toMatchObject({ filterRank1GoodsCategoryIdList: [10000], brandList: ['匠铎'] })
})

test('a brand stays until others are ticked or the filter is put back', () => {
  const search = startSearch({ brandList: '匠铎' }, noMarket)
  takeFilter(search)
  expect(search.brandList).toEqual(['匠铎'])
  forgetFilter(search)
  // Nothing is ticked, so this leaves the list as `forgetFilter` has set it and doesn't bring the
  // brand back.
  takeFilter(search)
  expect(search.brandList).toBeNull()
})

test('a category or an activity that is chosen again is given up', () => {
  const search = startSearch({ goodsCategoryId: '10101', name: '螺丝刀' }, noMarket)
  // The id is a number here and a string in the search, yet both count as the same category.
  chooseCategory(search, 10101)
  expect(search.goodsCategoryId).toBeUndefined()
  chooseCategory(search, 10102)
  expect(search.goodsCategoryId).toBe(10102)
  // Choosing a part sets `startCategoryId` back to 10101, so 10102 is no longer the chosen
  // category and the next tap takes it instead of giving it up.
  choosePart(search, 10103)
  chooseCategory(search, 10102)
  expect(search.goodsCategoryId).toBe(10102)
  // Without an id the whole category that the page was opened for counts again.
  choosePart(search)
  expect(search.goodsCategoryId).toBe('10101')
  chooseActivity(search, '6')
  expect(search.mktActivityType).toBe('6')
  chooseActivity(search, '6')
  expect(search.mktActivityType).toBeNull()
})
