/*
 * Runs the answers on favourites, looked-at goods, followed shops and repeat purchases as a buyer
 * would call them. The hook gives every test a buyer in a new world, so what one test deletes or
 * adds can't be seen by another. The first three tests read a list, change it through a second key
 * and read it again, so the order of calls within a test matters. The last one only reads.
 */
import { beforeEach, expect, test } from 'vitest'
import type { Buyer } from '../buyer'
import { examples } from '../seed/examples'
import { ask, buyerOf, newWorld } from '../testing'

let buyer: Buyer
// The void drops the assigned value, because Vitest would take a function returned from this hook
// for a clean-up.
beforeEach(() => void (buyer = buyerOf(newWorld())))

/**
 * One page of 1000 rows holds all 300 favourites, so the row counts below are whole counts and not
 * page sizes.
 */
const all = { pageNum: '1', pageSize: '1000' }
const kept = async (query = {}) =>
  (await ask(buyer, 'system.getListByCondition', { query: { ...all, ...query } })).rows

test('favourites are found by day and category, as the counts tell, and those that are gone name another shop', async () => {
  const goods = await kept()
  expect(goods).toHaveLength(300)
  // At least one row with a status other than 4 has to carry recGoodsInfo; not every such row
  // needs one.
  expect(goods.some(({ goodsStatus, recGoodsInfo }) => goodsStatus !== 4 && recGoodsInfo)).toBe(true)
  const [week] = (await ask(buyer, 'system.getNumByDate')).data!
  expect(await kept({ days: String(week.days) })).toHaveLength(week.dateCount)
  const categories = (await ask(buyer, 'system.getTypeNum')).data!
  // A favourite counts under its first category alone, so the counts add up to 300 with nothing
  // counted twice.
  expect(categories.reduce((sum, { rank1Count }) => sum + rank1Count, 0)).toBe(300)
  expect(await kept({ rank1Id: String(categories[0].rank1Id) })).toHaveLength(categories[0].rank1Count)
  const active = (await kept({ activityFlag: 'true' })).length
  expect(active > 0 && active < 300).toBe(true)

  const { goodsId } = examples.special
  await ask(buyer, 'index.favorite', { body: { goodsId } })
  // The new favourite leads because the list runs newest first. The ids deleted next are those of
  // the records, which differ from goodsId.
  const [first, second] = await kept()
  expect(first.goodsId).toBe(goodsId)
  await ask(buyer, 'system.deleteByIds', { body: { ids: [first.id, second.id] } })
  expect((await kept()).map(({ id }) => id)).not.toContain(second.id)
})

test('a goods that is looked at twice a day stands among the records once, at the top', async () => {
  const seen = async () => (await ask(buyer, 'bill.browseList', { query: all })).rows
  const before = await seen()
  expect(new Set(before.map(({ updateDate }) => updateDate)).size).toBe(60)
  const { goodsId } = examples.ordinary
  // The ordinary goods is sent first and last, so three calls may add only two rows, and the
  // repeat has to lift it above the special one.
  for (const id of [goodsId, examples.special.goodsId, goodsId])
    await ask(buyer, 'bill.browseAdd', { body: { goodsId: id } })
  const [first, second, ...rest] = await seen()
  expect([first.goodsId, second.goodsId, rest.length]).toEqual([
    goodsId,
    examples.special.goodsId,
    before.length,
  ])
  await ask(buyer, 'bill.deleteByIds', { body: { ids: [first.id] } })
  expect((await seen())[0].id).toBe(second.id)
  await ask(buyer, 'bill.clear')
  expect(await seen()).toEqual([])
})

test('followed shops are open or closed, and are unfollowed once', async () => {
  const followed = async (key: 'All' | 'New' | 'Activity') =>
    (await ask(buyer, `system.mySellerCollection${key}`, { query: all })).rows
  const shops = await followed('All')
  const closed = shops.find(({ openStatus }) => openStatus === 'closed')!
  for (const key of ['New', 'Activity'] as const) {
    const some = await followed(key)
    // Neither empty nor complete: a filter that lets through nothing or everything would fail
    // here.
    expect(some.length > 0 && some.length < shops.length).toBe(true)
  }
  await ask(buyer, 'index.removeCollection', { path: [String(closed.sellerId)] })
  expect(await followed('All')).toHaveLength(shops.length - 1)
  await expect(ask(buyer, 'index.removeCollection', { path: [String(closed.sellerId)] })).rejects.toThrow(
    '尚未关注该店铺',
  )
  await ask(buyer, 'index.addSellerCollection', { body: { sellerId: closed.sellerId } })
  // Following again puts the shop at the front; it doesn't go back to its former place.
  expect((await followed('All'))[0].sellerId).toBe(closed.sellerId)
})

test('what is bought again and again comes by category, the most usual first', async () => {
  const query = { pageNum: '1', pageSize: '10' }
  const categories = (await ask(buyer, 'order.orderGoodsCategoryList')).data
  const ask1 = async (goodsCategoryOneId: number | string) => {
    const sent = { body: { goodsCategoryOneId }, query }
    return {
      goods: await ask(buyer, 'order.orderGoodsList', sent),
      shops: await ask(buyer, 'order.orderShopList', sent),
    }
  }
  // An empty category stands for all of them, and there has to be more than one page of ten for
  // goods and for shops.
  const { goods, shops } = await ask1('')
  expect([goods.lastPage, shops.lastPage]).toEqual([false, false])
  const counts = goods.rows.map(({ orderCounts }) => orderCounts)
  expect(counts).toEqual(counts.toSorted((one, other) => other - one))
  expect(counts[0]).toBeGreaterThan(1)
  expect((await ask1(categories[0].goodsCategoryOneId)).goods.total).toBeLessThan(goods.total)
  const cut = (await ask(buyer, 'order.cutPriceOrderGoodsList', { body: { goodsCategoryOneId: '' } })).data
  expect(cut.length).toBeGreaterThan(0)
  for (const { goodsPrice, goodsCutPrice } of cut)
    expect(Number(goodsCutPrice)).toBeLessThan(Number(goodsPrice))
})
