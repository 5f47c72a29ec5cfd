/*
 * Finds the listings that a search asks for and puts them in order. A query becomes a row of
 * tests, and a listing must pass them all; a criterion that the query leaves empty lets everything
 * through. What remains is sorted by one number for each listing, the smallest first. That number
 * comes from the price, the last change, the distance from the buyer's home or a draw.
 */
import type { SecondhandSearchQuery } from '../../src/api/records/secondhandMarket'
import type { Buyer } from '../buyer'
import { day, now } from '../clock'
import { holds, plain } from '../search/words'
import { findCategory } from '../seed/catalogue'
import { draw } from '../seed/shuffle'
import { isOnSale, type Listing } from './listing'
import { allListings } from './listings'
import { personOf } from './people'

/** How long a listing, or a cut of its price, counts as new. */
const news = 10 * day

type Test = (listing: Listing) => boolean

/** All words, in any order. */
function findable(words: string): Test {
  // Blanks around the words would leave empty strings, which are dropped. With no words left, the
  // test holds for every listing.
  const wanted = plain(words).split(/\s+/).filter(Boolean)
  return ({ title, brand, goodsSpu, categoryIds }) => {
    // Each category id of a listing must be in the catalogue, or the search throws here.
    const names = categoryIds.map(id => findCategory(id)!.goodsCategoryName)
    const all = plain([title, brand, goodsSpu, ...names].join(' '))
    return wanted.every(word => holds(all, word))
  }
}

/**
 * Compared as text, since ids in a query may be strings: '3' finds 3.
 */
const within = (list: unknown[] | undefined, value: unknown) =>
  !list?.length || list.some(one => String(one) === String(value))

/**
 * Zero counts as not asked for, like an empty value.
 */
const same = (wanted: unknown, value: number) => !wanted || Number(wanted) === value

/** The listings on sale that a query finds, in its order. */
export function findListings(buyer: Buyer, query: SecondhandSearchQuery): Listing[] {
  // Read once, so that all listings are measured against the same moment.
  const time = now(buyer.world)
  const tests: Test[] = [
    listing => isOnSale(listing) && listing.stock > 0,
    findable(query.words ?? ''),
    ({ place }) => same(query.provinceId, place.provinceId),
    ({ place }) => same(query.cityId, place.cityId),
    ({ place }) => same(query.countyId, place.countyId),
    ({ categoryIds: [first] }) => same(query.goodsCategoryRank1Id, first),
    ({ categoryIds: [, second] }) => same(query.goodsCategoryRank2Id, second),
    ({ categoryIds: [, , third] }) => same(query.goodsCategoryId, third),
    ({ cut }) => !query.reducePriceFlag || (!!cut && time - cut.time < news),
    ({ listedAt }) => !query.newFlag || time - listedAt < news,
    ({ listedAt }) => !query.newlyDateStr || time - listedAt < Number(query.newlyDateStr) * day,
    ({ brand }) => within(query.brandList, brand),
    ({ finenessId }) => within(query.finenessIdList, finenessId),
    ({ sellerId }) => within(query.appointSellerIdList, sellerId),
    ({ salePrice }) => !query.minSalePrice || salePrice >= Number(query.minSalePrice),
    ({ salePrice }) => !query.maxSalePrice || salePrice <= Number(query.maxSalePrice),
  ]
  // The filter makes a new array, so the sort below leaves the market's own list in its order.
  const found = allListings(buyer.world).filter(listing => tests.every(test => test(listing)))
  const rank = rankBy(buyer, query)
  return found.sort((one, other) => rank(one) - rank(other))
}

function rankBy(buyer: Buyer, { priceSort, syntheticSort }: SecondhandSearchQuery) {
  // A sort by price wins over the other kind. Whatever isn't 'asc' sorts the dearest first.
  if (priceSort) return ({ salePrice }: Listing) => (priceSort === 'asc' ? salePrice : -salePrice)
  if (syntheticSort === 'newUpdate') return ({ changedAt }: Listing) => -changedAt
  const { place: home } = personOf(buyer)
  // Each level shared with the buyer's home takes one off: same county, city and province give -3,
  // the same city alone with its province -2, nothing shared 0. His own listings get 1 and so come
  // last.
  if (syntheticSort === 'nearest')
    return ({ place, sellerId }: Listing) =>
      // What he has himself he doesn't look for.
      Number(sellerId === buyer.id) ||
      [place.countyId === home.countyId, place.cityId === home.cityId, place.provinceId === home.provinceId]
        .map(Number)
        .reduce((far, isSame) => far - isSame, 0)
  return ({ goodsId }: Listing) => draw(goodsId)
}
