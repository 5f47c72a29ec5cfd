/*
 * Tests the market as a buyer meets it: the seeded world, searching, categories, kept and seen
 * goods, and a seller's page. Requests go through ask, and each test gets a fresh world, so a
 * follow ended or a listing deleted in one leaves the others alone. Several tests compare two
 * answers that must agree, such as a count and the list it belongs to, instead of relying on fixed
 * numbers.
 */
import { beforeEach, expect, test } from 'vitest'
import { ListingStatus } from '../../src/api/records/secondhand'
import type { SecondhandSearchQuery } from '../../src/api/records/secondhandMarket'
import type { Buyer } from '../buyer'
import { fansOf } from '../secondhand/follows'
import { isOnSale, isSold } from '../secondhand/listing'
import { allListings } from '../secondhand/listings'
import { otherSellers } from '../secondhand/people'
import { ask, buyerOf, newWorld } from '../testing'
import type { World } from '../world'

let world: World
let buyer: Buyer
beforeEach(() => {
  world = newWorld()
  buyer = buyerOf(world)
})

/**
 * The page is as large as the 200 listings of a new world, so a single page holds all the hits of
 * a search.
 */
const page = { pageNum: '1', pageSize: '200' }
const search = async (body: SecondhandSearchQuery) =>
  (await ask(buyer, 'usedSearch.search', { body, query: page })).rows

test('two buyers sell, a third could apply, and there is something of theirs in every state', () => {
  const states = ['1', '2', '5'].map(end => buyerOf(world, `1380000000${end}`))
  expect(states.map(({ roles }) => roles.includes('secondhand'))).toEqual([true, true, true])
  const finished = 'APPLYMENT_STATE_FINISHED'
  expect(states.map(({ profile }) => profile.secWechatApplyStatus)).toEqual([finished, finished, ''])
  expect(allListings(world)).toHaveLength(200)
  // For both sellers the four predicates must each find at least one listing: on sale, sold, draft
  // and off the shelf.
  for (const sellerId of [1001, 1002]) {
    const own = allListings(world).filter(listing => listing.sellerId === sellerId)
    const isDraft = ({ status }: (typeof own)[0]) => status === ListingStatus.draft
    const isOff = ({ status }: (typeof own)[0]) => status === ListingStatus.offShelf
    for (const is of [isOnSale, isSold, isDraft, isOff]) expect(own.some(is)).toBe(true)
  }
  expect(fansOf(world, 1001)).toHaveLength(25)
  expect(new Set(otherSellers.map(({ place }) => place.cityId)).size).toBeGreaterThan(5)
})

test('a search finds what fits all that is asked for', async () => {
  const all = await search({})
  expect(all.length).toBeGreaterThan(100)
  expect(all.every(({ stock }) => stock)).toBe(true)
  const near = await search({ cityId: '330700' })
  expect(new Set(near.map(({ sellerCityName }) => sellerCityName))).toEqual(new Set(['金华市']))
  // Sorted by distance, the buyer's own goods come last. Their number is checked first, because
  // slice(-0) would return the whole list instead of its end.
  const nearest = await search({ syntheticSort: 'nearest' })
  const own = nearest.filter(({ secUserNick }) => secUserNick === buyer.profile.secUserNick)
  expect(own.length).toBeGreaterThan(1)
  expect(nearest.slice(-own.length)).toEqual(own)
  // The filters are taken from the first hit, so that row must be among the narrower results. This
  // also needs its price to fit under the 5000 asked for.
  const [{ brand, finenessId }] = all
  const narrow = await search({
    brandList: [brand!],
    finenessIdList: [Number(finenessId)],
    maxSalePrice: '5000',
  })
  expect(narrow).toContainEqual(all[0])
  expect(narrow.length).toBeLessThan(all.length)
  const prices = (await search({ priceSort: 'asc' })).map(({ salePrice }) => Number(salePrice))
  // sort works in place, so a copy is sorted. Otherwise the list would be compared with itself and
  // the check would pass for whatever order came back.
  expect(prices).toEqual([...prices].sort((one, other) => one - other))
  expect(await search({ words: '潜水艇' })).toEqual([])
})

test('a category of the tree leads to its goods, and a search offers those of its hits', async () => {
  const { data: tree } = await ask(buyer, 'usedHome.categoryMainTree')
  // Follows the first branch down three levels. As the search is limited to that one path,
  // rankList has to hold a single second level with a single third one in it.
  const second = tree![0].children![0]
  const third = second.children![0]
  const body = {
    goodsCategoryRank1Id: tree![0].id,
    goodsCategoryRank2Id: second.id,
    goodsCategoryId: third.id,
  }
  const found = await search(body)
  expect(found.length).toBeGreaterThan(0)
  const { brandList, rankList } = await ask(buyer, 'usedSearch.searchOthers', { body })
  expect(rankList).toMatchObject([{ goodsCategoryId: second.id, children: [{ goodsCategoryId: third.id }] }])
  expect(brandList!.every(name => found.some(({ brand }) => brand === name))).toBe(true)
})

test('what has been kept or seen is counted as its lists show it, without what its seller has deleted', async () => {
  const seller = buyerOf(world, '13800000002')
  // The goods must belong to somebody else, because looking at one's own is not recorded as seen.
  const { goodsId } = allListings(world).find(one => one.sellerId === seller.id && isOnSale(one))!
  const path = [String(goodsId)]
  await ask(buyer, 'getGoodsDetail', { path })
  await ask(buyer, 'usedMine.insertGoodsFavoriteBrowse', { path })
  const counts = async () => [
    (await ask(buyer, 'mineCounts.getFavoriteGoodsCounts')).data,
    (await ask(buyer, 'mineCounts.getBrowseGoodsCounts')).data,
  ]
  const all = { favotiteGoodsStatus: '', goodsId: '', goodsIdList: null } as const
  // The browse list comes grouped by day and without a total, so its days are flattened before
  // counting.
  const listed = async () => [
    (await ask(buyer, 'usedMine.getGoodsBuyerFavoriteList', { body: all, query: page })).total,
    Object.values((await ask(buyer, 'usedMine.getGoodsBuyerBrowseList')).data!).flat().length,
  ]
  const before = await counts()
  expect(await listed()).toEqual(before)
  await ask(seller, 'releaseList.delGoods', { path })
  // Both the kept and the seen count drop by one once the seller deletes the goods, although the
  // buyer has removed nothing himself.
  expect(await counts()).toEqual(before.map(count => Number(count) - 1))
  expect(await listed()).toEqual(await counts())
})

test("a seller's page counts what everybody can see, and follows", async () => {
  const path = ['1002']
  const info = async () => (await ask(buyer, 'usedShopHome.getViewShopGoodsInfo', { path })).data
  const { data: counts } = await ask(buyer, 'usedShopHome.getShopGoodsInfoCounts', { path })
  expect(counts.goodsCounts).toBe(counts.sellingCounts + counts.selledCounts)
  const { rows } = await ask(buyer, 'usedShopHome.getShopGoodsInfoList', {
    body: { sellerId: '1002', goodsStatusTemp: 2 },
    query: page,
  })
  // Status 2 asks for what is sold, so there are as many rows as selledCounts, each with a stock
  // of 0.
  expect(rows.map(({ stock }) => stock)).toEqual(Array(counts.selledCounts).fill(0))

  const before = await info()
  // The buyer follows 1002 from the start. That is why the test ends the follow first and takes it
  // up again afterwards, which must restore the page exactly.
  expect(before.sellerInfoDto).toMatchObject({ focusFlag: true, isLoginSellerFlag: false })
  await ask(buyer, 'usedMine.cancelFollow', { path })
  await expect(ask(buyer, 'usedMine.cancelFollow', { path })).rejects.toThrow('尚未关注')
  expect(await info()).toMatchObject({
    fansCounts: before.fansCounts - 1,
    sellerInfoDto: { focusFlag: false },
  })
  await ask(buyer, 'usedMine.follow', { path })
  expect(await info()).toEqual(before)
  await expect(ask(buyer, 'usedMine.follow', { path: ['1001'] })).rejects.toThrow('不能关注自己')
})
