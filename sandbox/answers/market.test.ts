/*
 * Tests the market pages over HTTP against one running sandbox. The tests read lists to their last
 * page, compare the cards with the seed data, and follow the links and pictures that the replies
 * name. They share the server and the login token, which ask sends with each request. The last
 * test swaps that token for a while, so tests here must not run side by side.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { startSandbox, type RunningSandbox } from '..'
import type { GoodsCardItem } from '../../src/api/records/goods'
import type { DynamicLink } from '../../src/api/records/link'
import { findCategory, findGoods } from '../seed/catalogue'
import { goodsCollections, shopCollections, systemActivities } from '../seed/collections'
import { examples } from '../seed/examples'
import { findMarket, markets } from '../seed/markets'
import { purchaseProgress } from '../seed/purchaseActivities'
import { findShop } from '../seed/shops'

let sandbox: RunningSandbox
let token: string

// Runs once before the tests, since a token is needed by all that go through ask.
beforeAll(async () => {
  sandbox = await startSandbox()
  await sandbox.homePopups({ advert: true, progress: true })
  token = (await sandbox.signIn({ mobile: '13800000001' })).access_token
})
afterAll(() => sandbox.close())

/**
 * Sends values as the query and returns the parsed reply. A body, even an empty object, makes it a
 * POST. The token is read at the time of the call, so assigning another one changes who asks.
 */
async function ask(path: string, values: object = {}, body?: object) {
  const query = new URLSearchParams(Object.entries(values).map(([name, value]) => [name, String(value)]))
  const response = await fetch(`${sandbox.url}/api${path}?${query}`, {
    method: body ? 'POST' : 'GET',
    headers: { Authorization: token, 'content-type': 'application/json' },
    body: body && JSON.stringify(body),
  })
  return response.json()
}

const recommended = '/market/v1/buyer/cfg/recommend/goods'
const marketGoods = '/market/v1/buyer/collection/goodslist'
const [market] = markets
const [street] = market.streets

/** All pages of a list, one after the other. */
async function readAll(path: string, query: object): Promise<GoodsCardItem[]> {
  const rows: GoodsCardItem[] = []
  // Starts as not the last page, so that at least one page is read.
  let reply = { lastPage: false, total: 0 }
  for (let page = 1; !reply.lastPage; page++) {
    // The page and its size go out under both pairs of names, because the endpoints differ in
    // which they read.
    const next = await ask(path, { ...query, index: page, size: 50, pageNum: page, pageSize: 50 })
    rows.push(...next.rows)
    reply = next
  }
  // Rows lost or repeated between pages would make the count differ from the total of the last
  // reply.
  expect(rows).toHaveLength(reply.total)
  return rows
}

// Each row holds a name for the test, the path, the query and the least number of goods expected.
test.each([
  ['the home feed', recommended, { position: 'index' }, 1000],
  ['the feed of the local warehouses', recommended, { position: 'index_local', classifyId: 10000 }, 20],
  ['the feed of a category', recommended, { position: 'primary_classify', objectId: 20000 }, 50],
  ['the hot-selling goods', '/market/v1/buyer/collection/getHotSaleGoods', {}, 1000],
  ['the goods of a market', marketGoods, { objectId: market.id, saleOrder: 'desc' }, 300],
])('%s brings every goods once, page by page', async (_, path, query, least) => {
  const ids = (await readAll(path, query)).map(({ goodsId }) => goodsId)
  // A set drops repeats, so equal sizes mean that no goods came twice.
  expect(new Set(ids).size).toBe(ids.length)
  expect(ids.length).toBeGreaterThanOrEqual(least)
})

/**
 * Takes the categories from the seed, not from the card, so that the feed is checked against an
 * independent source. They run from the broadest to the narrowest.
 */
const categoryOf = ({ goodsId }: GoodsCardItem) => findGoods(goodsId)!.categoryIds

test('feeds keep to their category and their sellers', async () => {
  const local = await readAll(recommended, { position: 'index_local', classifyId: 30000 })
  // Category and seller type are joined into one text per goods; a single expected value rules out
  // strays as well as an empty feed.
  expect(new Set(local.map(goods => `${categoryOf(goods)[0]} ${goods.sellerType}`))).toEqual(
    new Set(['30000 1']),
  )
  const ofStreet = await readAll('/market/v1/buyer/collectionStreet/goodsList', {
    objectId: street.id,
    rankId: street.categories[0].goodsCategoryId,
  })
  expect(new Set(ofStreet.map(goods => categoryOf(goods)[2]))).toEqual(
    new Set([street.categories[0].goodsCategoryId]),
  )
})

test('a category is searched, narrowed down and ordered as asked', async () => {
  const search = (filter: object) =>
    ask('/goods/v1/buyer/goods/search/byRank3/forCategoryPage', {}, { pageNum: 1, pageSize: 50, ...filter })
  const all = (await search({ goodsCategoryId: 10101, priceAsc: 'asc', brandList: [], words: '' })).data
  const prices = all.map(({ shopPrice }: { shopPrice: number }) => shopPrice)
  // toSorted makes a copy, so prices keeps the order in which the goods came.
  expect(prices).toEqual(prices.toSorted((one: number, other: number) => one - other))

  const { data } = await search({
    goodsCategoryId: 10101,
    words: '十字 磁性',
    brandList: ['匠铎'],
    minSalePrice: '2',
    maxSalePrice: '3',
  })
  // Without this an empty result would pass, as the loop below would check nothing.
  expect(data.length).toBeGreaterThan(0)
  expect(data.length).toBeLessThan(all.length)
  for (const goods of data) {
    // The title must hold the brand and both words of the search, in this order.
    expect(goods.title).toMatch(/匠铎.*十字.*磁性/)
    expect(goods.shopPrice).toBeGreaterThanOrEqual(2)
    expect(goods.shopPrice).toBeLessThanOrEqual(3)
  }
})

/**
 * Makes a check for one list. It compares strictly, so an id that comes as text does not match a
 * number.
 */
const hasId =
  (list: { id: number }[]) =>
  (wanted: unknown): boolean =>
    list.some(({ id }) => id === wanted)
/**
 * Links of these types must leave the id out altogether; null or 0 fails.
 */
const needsNone = (id: unknown) => id === undefined

/** What the object of a link must be, by the link's type. */
const targets: Record<string, (id: unknown) => unknown> = {
  goods: findGoods,
  shop: findShop,
  local: findShop,
  primary_classify: findCategory,
  secondary_classify: findCategory,
  third_classify: findCategory,
  comprehensive_market_page: findMarket,
  goods_collection: hasId(goodsCollections),
  shop_collection: hasId(shopCollections),
  sys_activity: hasId(systemActivities),
  activity_progress: hasId([purchaseProgress]),
  ...Object.fromEntries(
    [
      'seckill_activity',
      'special_goods',
      'new_goods',
      'lower_goods',
      'good_goods',
      'direct_factory',
      'coupon_center',
      'second_hand_market',
      'client_raffle',
      'recommend_gift',
      'new_user',
      'mkt_live',
    ].map(type => [type, needsNone]),
  ),
}

test('every placement has its adverts, every link leads somewhere, and every picture is there', async () => {
  const { data: navigation } = await ask('/market/v1/buyer/cfg/navigation')
  // The home page is added by hand, with 0 as its object, so that its icons are asked for along
  // with those of the navigation.
  const channels = [{ classify: 'index', objectId: 0 }, ...(navigation as DynamicLink[])]
  const general = 'index_carousel index_half_banner index_activity index_banner index_popup mkt_popup'
  const placements = `${general} local_carousel local_banner`
    .split(' ')
    .map(ascription => ({ ascription, objectId: 0 }))
  const ofCategories = ['primary_classify_carousel', 'primary_classify_half_banner', 'goods_classify_banner']
  // Eight placements are fixed, and each primary category in the navigation adds three of its own:
  // with ten such categories there would be 38.
  for (const { classify, objectId = 0 } of navigation as DynamicLink[]) {
    if (classify === 'primary_classify')
      placements.push(...ofCategories.map(ascription => ({ ascription, objectId: Number(objectId) })))
  }

  const replies = await Promise.all([
    ...placements.map(placement => ask('/market/v1/buyer/advertisements', placement)),
    ...channels.map(({ classify, objectId }) =>
      ask('/market/v1/buyer/cfg/pages/vajra', { ascription: classify, objectId }),
    ),
    ask('/market/v1/buyer/cfg/index/porcelain'),
  ])
  // Comparing the filtered list with an empty one makes a failure show the replies that came
  // without content.
  expect(replies.filter(({ data }) => !data.length)).toEqual([])

  const links: DynamicLink[] = [...navigation]
  const pictures = new Set<string>()
  // Serves as the reviver of JSON.parse, which calls it for each value at any depth. It must
  // return the value, since undefined would delete the field. The optional chaining is for null,
  // whose type is object too.
  const look = (_: string, value: DynamicLink | string) => {
    if (typeof value === 'string' && /^\/(app_images|media)\//.test(value)) pictures.add(value)
    if (typeof value === 'object' && value?.classify) links.push(value)
    return value
  }
  // The replies are turned into text and parsed again merely to have look visit everything in
  // them.
  JSON.parse(JSON.stringify(replies), look)
  // A link of a type that targets does not list counts as broken, just like one whose object is
  // not found.
  expect(links.filter(({ classify, objectId }) => !targets[classify]?.(objectId))).toEqual([])

  const goods = await ask(recommended, { position: 'index', index: 1, size: 200 })
  const shops = await ask('/market/v1/buyer/cfg/recommend/shops/v2', { index: 1, size: 50 })
  const streets = await ask('/market/v1/buyer/collectionStreet/list', { objectId: market.id })
  const categories = await ask('/goods/v1/buyer/goods_category/list')
  const detail = await ask('/goods/v1/buyer/goods/goods/detail', { goodsId: examples.withVideo.goodsId })
  JSON.parse(JSON.stringify([goods, shops, streets, categories, detail]), look)
  // The set has each picture fetched once, however many replies name it.
  const answers = await Promise.all([...pictures].map(path => fetch(sandbox.url + path)))
  expect(answers.filter(({ ok }) => !ok).map(({ url }) => url)).toEqual([])
  // Guards against a walk that finds hardly any pictures and so would pass with nothing to fetch.
  expect(pictures.size).toBeGreaterThan(300)
})

test('a flash sale always runs, and ends within four hours', async () => {
  const { data } = await ask('/market/v1/buyer/goodFlash/head', { rankId: '', rankType: '' })
  // The end time is the time left in milliseconds, not a date; four hours are 14,400,000.
  expect(data[0].activityEndTime).toBeGreaterThan(0)
  expect(data[0].activityEndTime).toBeLessThanOrEqual(4 * 60 * 60 * 1000)
  for (const { discountShopPrice, shopPrice } of data) expect(discountShopPrice).toBeLessThan(shopPrice)
})

test('only buyers with the role switch to another service centre', async () => {
  // The empty body is there to make the request a POST; the centre itself goes in the query.
  const choose = (serviceProviderId: number) =>
    ask('/account/v1/buyer/buyer/updateBuyerForServiceProvider', { serviceProviderId }, {})
  const { data: centres } = await ask('/account/v1/buyer/buyer/getServiceProviderList')
  const other = centres.at(-1)
  expect((await choose(other.id)).code).toBe(1)
  // Reads the centre back through another endpoint, to show that the choice was stored.
  expect((await ask('/account/user/getInfo')).serviceprovider.shortName).toBe(other.shortName)
  // Centre 1 is refused even to a buyer who has the role.
  expect((await choose(1)).code).toBe(-1)

  // Keeps the first buyer's token while another buyer asks, and puts it back for whatever is asked
  // later.
  const switcher = token
  token = (await sandbox.signIn({ mobile: '13800000002' })).access_token
  expect((await choose(other.id)).code).toBe(-1)
  token = switcher
})
