/*
 * Tests the market page and its streets mostly by the queries they send, since filters, order and
 * categories show there exactly. Taps change the page's choices, and a poll then waits until the
 * latest call to the goods list or the search carries them. Exact comparisons also prove that a
 * choice taken back is gone from the query.
 */
import { expect, test } from 'vitest'
import type { ApiKey } from '@/api'
import { back } from '@/shell'
import { openPage, pullDown, scrollToEnd, see, seeNot, tap, type } from '@/testing'

const market = '/pages/module/activity/collection/compositeMarket'
const street = '/pages/module/activity/collection/street/index'
const hardwareTools = { comprehensiveId: 601, streetId: 6011, streetName: '手动工具街' }

/** What the goods were last asked for by. */
const lastQuery = (sandbox: Awaited<ReturnType<typeof openPage>>, key: ApiKey) => async () =>
  (await sandbox.calls({ key })).at(-1)!.query

/** A tap on the picture of a street, whose name stands in the bar above, too. */
async function openStreet(name: string) {
  const picture = await see(name, '[aria-label]')
  picture.click()
  await see(name, 'h1')
}

test('the goods of a market keep to its category, order and filter, page by page', async () => {
  const sandbox = await openPage({ path: market, query: { activityId: 601 } })
  const query = lastQuery(sandbox, 'compositeMarket.goodslist')
  // Numbers given to the page come out as text, as they travel in an address.
  const start = { objectId: '601', pageSize: '10', pageNum: '1' }
  await expect.poll(query).toEqual(start)

  await tap('测量工具')
  await tap('价格')
  await expect.poll(query).toEqual({ categoryId: '10200', priceOrder: 'asc', ...start })
  await tap('筛选')
  await type('最低价', '5')
  await tap('C#精匠')
  // One brand counts at a time: this tap replaces C#精匠, and the query below has only A&B工具.
  await tap('A&B工具')
  await tap('确定')
  // The price order chosen before is no longer part of the query once the filter is confirmed.
  const narrowed = { categoryId: '10200', minSalePrice: '5', brandList: 'A&B工具' }
  await expect.poll(query).toEqual({ ...narrowed, ...start })

  await tap('筛选')
  await tap('重置')
  scrollToEnd()
  // Scrolling to the end may ask for further pages. Pulling down starts over, so the last query
  // must be back at page 1, with the category kept and the price and brand gone.
  pullDown()
  await expect.poll(query).toEqual({ categoryId: '10200', ...start })
})

test('a brand is searched for in the market, or in the street, whatever signs its name has', async () => {
  const sandbox = await openPage({ path: market, query: { activityId: 601 } })
  // Before the first search there is no call, so this gives undefined and the poll tries again.
  const search = async () => (await sandbox.calls({ key: 'index.getGoodsByRank2' })).at(-1)?.body
  const within = { from: 'comprehensiveMarketGoods', comprehensiveId: 601 }

  await tap('匠铎')
  await expect.poll(search).toMatchObject({ ...within, brandList: ['匠铎'], streetId: 0 })
  await back()
  await tap('更多品牌')
  await see('全部品牌')
  const key = await see('C', 'button')
  key.click()
  // The letter has to be marked as pressed before a brand is tapped, as the list may still be
  // moving to it until then.
  await expect.poll(() => key.ariaPressed).toBe('true')
  await tap('C#精匠')
  await expect.poll(search).toMatchObject({ ...within, brandList: ['C#精匠'], streetId: 0 })
  // Two steps back, over the search and the list of all brands, to the market.
  await back(2)

  await openStreet('手动工具街')
  await tap('A&B工具')
  // The same search now carries the street's id, where the market sends 0.
  await expect.poll(search).toMatchObject({ ...within, brandList: ['A&B工具'], streetId: 6011 })
})

test('a market without shops, and one with little in it', async () => {
  await openPage({ path: market, query: { activityId: 605 } })
  await see('新品展示厅')
  await see('品牌推荐')
  await seeNot('进店')
  // The name holds a bare % and an &, which would break or cut an address if it were passed on
  // without encoding.
  await openStreet('尾货50%&清仓街')
  await see('综合排序')
})

test('a street shows one category until it is tapped again, and leaves out one that it no longer has', async () => {
  // No category of this street has the id 99, so the first query must go out without a rankId.
  const sandbox = await openPage({ path: street, query: { ...hardwareTools, categoryId: 99 } })
  const query = lastQuery(sandbox, 'collectionStreet.goodsList')
  const start = { objectId: '6011', pageSize: '10', pageNum: '1' }
  await expect.poll(query).toEqual(start)
  await tap('扳手')
  await expect.poll(query).toEqual({ rankId: '10103', ...start })
  await tap('销量')
  // The first tap on 销量 sorts one way and the second turns it round, to "desc".
  await tap('销量')
  await expect.poll(query).toEqual({ rankId: '10103', saleOrder: 'desc', ...start })
  await tap('分类')
  await see('全部分类')
  // The category is still chosen, so this tap in the panel takes it back, while the order by sales
  // stays.
  await tap('扳手')
  await expect.poll(query).toEqual({ saleOrder: 'desc', ...start })
})

test('goods are narrowed down also when the brands or the categories have failed', async () => {
  const sandbox = await openPage({ path: market, query: { activityId: 601 } })
  // The brands fail once, yet the lowest price can still be entered and confirmed.
  await sandbox.fail({ key: 'compositeMarket.getBrandList', how: 'HTTP 500', times: 1 })
  await tap('筛选')
  await type('最低价', '5')
  await tap('确定')
  await expect.poll(lastQuery(sandbox, 'compositeMarket.goodslist')).toMatchObject({ minSalePrice: '5' })

  // Set before the street is opened, as that is when its categories are loaded. The retry in the
  // panel then succeeds.
  await sandbox.fail({ key: 'collectionStreet.rankList', how: 'HTTP 500', times: 1 })
  await openStreet('手动工具街')
  await tap('分类')
  await tap('加载失败，点击重试')
  await tap('扳手')
  await expect.poll(lastQuery(sandbox, 'collectionStreet.goodsList')).toMatchObject({ rankId: '10103' })
})
