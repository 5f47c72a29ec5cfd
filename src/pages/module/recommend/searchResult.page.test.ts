/*
 * Plays a buyer on the result page against a seeded sandbox, and checks the text in sight or the
 * bodies of the requests that the sandbox has recorded. Tests that need a failing request or a
 * chosen market open another page first, prepare it there and then push the result page, because
 * its searches start while it is being set up. Answers arrive later than taps, so requests are
 * polled for before their details are compared.
 */
import { expect, test } from 'vitest'
import { goods } from '../../../../sandbox/seed/catalogue'
import { useExtStore } from '@/norvane-df/store'
import { currentPage, events, pushPage } from '@/shell'
import { currentPath, openPage, pullDown, scrollToEnd, see, seeNot, tap, type } from '@/testing'

const path = '/pages/module/recommend/search-result'
const searchFor = (words: string) => openPage({ path, query: { words } })
/**
 * Goods and the related ones that replace them are asked for under this same key, so counts and
 * failures cover both.
 */
const key = 'index.getGoodsByRank2'

test('a slip is corrected, and words that are meant find what fits them', async () => {
  await searchFor('罗丝刀')
  await see('"螺丝刀"')
  await see(/一字螺丝刀/)
  // Taken as typed, the words find nothing. `found` in `useSearch` then changes from the goods to
  // the related ones, which supply the rows checked last.
  await tap('"罗丝刀"')
  await see(/没有找到商品，为您找到其他相关搜索结果/)
  await seeNot('"螺丝刀"')
  await see(/^货号：/)
})

test('the pages of a search belong together, and goods like the only hit follow it', async () => {
  const sandbox = await searchFor('扳手')
  await see(/^货号：/)
  scrollToEnd()
  await expect.poll(async () => (await sandbox.calls({ key })).length).toBe(2)
  const [first, second] = (await sandbox.calls({ key })).map(({ body }) => body as Record<string, unknown>)
  expect(first).toMatchObject({ words: '扳手', pageNum: 1, handleWordsPinyinFlag: null })
  // The reply to the first page writes its flag and statistics id into the search. `latestOf` is
  // read at each request, so page 2 carries both, though page 1 went out with null.
  expect(second).toMatchObject({ words: '扳手', pageNum: 2, handleWordsPinyinFlag: true })
  expect(second.goodsSearchwordsStatisticsId).toBeGreaterThan(0)

  await searchFor(goods[0].spuCode)
  await see(/同品推荐/)
  // Sorting loads the first page anew, and its reply has to bring the similar goods back as well.
  await tap('价格')
  await see(/同品推荐/)
})

test('what has been found is not recommended again', async () => {
  await searchFor('家具板材')
  await see(/同品推荐/)
  const rows = () =>
    [...document.querySelectorAll('.found-goods')].map(row => /货号：\d+/.exec(row.textContent)![0])
  // Waits for a longer list, as a handful of rows could hardly show a repetition.
  await expect.poll(() => rows().length).toBeGreaterThan(10)
  const shown = rows()
  // A Set keeps the first of equal numbers in their order, so rows 1, 2, 1 would be compared with
  // 1, 2 and fail.
  expect(shown).toEqual([...new Set(shown)])
})

test('what is typed into the filter counts without a confirmation, and an order ends the choice of an activity', async () => {
  const sandbox = await searchFor('扳手')
  const latest = async () => (await sandbox.calls({ key })).at(-1)!.body
  await tap('满减优惠')
  await expect.poll(latest).toMatchObject({ mktActivityType: '2' })
  await tap('筛选')
  await type('最低价', '20')
  await tap('关闭')
  const isLit = async () => (await see('筛选', 'button *')).closest('button')!.ariaPressed
  // Closing the drawer has sent nothing yet, so the button isn't lit. The price of 20 goes out
  // with the next tap on an order, and that lights it.
  expect(await isLit()).toBe('false')
  await tap('销量')
  await expect.poll(latest).toMatchObject({ minSalePrice: '20', salesAsc: 'desc', mktActivityType: null })
  await expect.poll(isLit).toBe('true')
  await tap('销量')
  await expect.poll(latest).toMatchObject({ salesAsc: 'asc' })
  pullDown()
  // Opening, the activity, two orders and the pull make five. Closing the drawer adds none.
  await expect.poll(async () => (await sandbox.calls({ key })).length).toBe(5)
  expect(await latest()).toMatchObject({ minSalePrice: '20', salesAsc: 'asc', pageNum: 1 })
})

test('without an answer there is no row of activities', async () => {
  const sandbox = await openPage('/pages/system/clear-cache')
  // Has to be set before the push, since the page asks for its activities as it opens.
  await sandbox.fail({ key: 'index.getSearchActivityType', how: 'HTTP 500', times: 1 })
  await pushPage({ path, query: { words: '扳手' } })
  // Goods in sight first: on a page that is still blank the next check would pass for nothing.
  await see(/^货号：/)
  await seeNot('活动商品')
})

test('a local shop that has such goods takes one line until it is tapped', async () => {
  await searchFor('扳手')
  await see(/^距您.*公里$/)
  await seeNot('闪电发货')
  await tap(/^距您.*公里$/)
  await see('闪电发货')
  await tap('收起')
  await seeNot('闪电发货')
})

test('a page that is pulled looks for its goods again, also where there were none', async () => {
  const sandbox = await openPage('/pages/system/clear-cache')
  // The search for goods uses up the one failure, so the related goods, asked for right after, do
  // arrive.
  await sandbox.fail({ key, how: 'nothing found', times: 1 })
  await pushPage({ path, query: { words: '灯泡' } })
  await see(/没有找到商品，为您找到其他相关搜索结果/)
  pullDown()
  await seeNot(/没有找到商品/)
  await see(/灯泡 30W/)
})

test('whoever finds nothing in the local warehouse is led on, once', async () => {
  const sandbox = await openPage('/pages/system/clear-cache')
  // Without `times` it goes on failing, so the main warehouse has no goods either and the offer to
  // switch could come up again.
  await sandbox.fail({ key, how: 'nothing found' })
  await pushPage({ path, query: { goodsCategoryId: 10101, name: '螺丝刀', sellerType: 1 } })
  await tap('价格')
  await tap('切换总仓搜索')
  await see(/没有找到商品，为您找到其他相关搜索结果/)
  await seeNot('切换总仓搜索')
})

test('a search in a market ends there until the buyer looks everywhere', async () => {
  const sandbox = await openPage('/pages/system/clear-cache')
  // `startSearch` reads the market from the store once, during setup, so it must be there before
  // the push.
  useExtStore().STE_COMPREHENSIVE({ comprehensiveId: 601, streetId: 6012, searchMode: 2 })
  await pushPage({ path, query: { comprehensiveWords: '灯泡' } })
  await tap('全站搜索')
  await see(/灯泡 30W/)
  const calls = await sandbox.calls({ key })
  // The length of the array counts too: an empty result inside a market asks for no related goods,
  // which would be a third call.
  expect(calls.map(({ body }) => body)).toMatchObject([
    { comprehensiveId: 601, streetId: 6012, from: 'comprehensiveMarketGoods' },
    { comprehensiveId: null, streetId: null, from: '' },
  ])
  // The watch on `searchMode` writes the new mode to the store and empties the street, while
  // market 601 stays.
  expect(useExtStore().comprehensive).toEqual({ comprehensiveId: 601, streetId: '', searchMode: 1 })
})

test('other words are typed in the place of the results, and arrive as they are', async () => {
  // `&` and `%` have a meaning in an address, so these words would arrive cut or garbled if they
  // weren't encoded on the way.
  await searchFor('M6&M8 50%')
  const left: unknown[] = []
  events.once('routerBack', told => left.push(told))
  await tap('M6&M8 50%')
  await expect.poll(currentPath).toBe('/pages/module/recommend/search-input')
  expect(currentPage()!.query).toEqual({ back: '2', search: 'M6&M8 50%' })
  expect(left).toEqual([{ back: 1 }])
})
