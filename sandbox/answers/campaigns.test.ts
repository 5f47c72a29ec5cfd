/*
 * Walks through the campaign pages as a buyer would, to make sure that no category opens onto an
 * empty list and that flash sales follow one another. The first two tests only read and share one
 * buyer. The third moves the clock, so it builds a world of its own.
 */
import { expect, test } from 'vitest'
import { moveTime, now } from '../clock'
import { goodsCollections, shopCollections, systemActivities } from '../seed/collections'
import { flashSaleAt } from '../seed/promotions'
import { ask, buyerOf, newWorld } from '../testing'

const fiveScreens = 20
const buyer = buyerOf(newWorld())
const query = { pageSize: '100' }
/**
 * Counts the rows of the one page that was asked for, not a total, so with this query it can't
 * tell more than a page holds.
 */
const countOf = async (reply: Promise<{ rows: unknown[] }>) => (await reply).rows.length

test('has goods in every category of the specials, the collections and the hand-picked goods', async () => {
  const counts: Record<string, number> = {}
  for (const { id } of (await ask(buyer, 'bargain.sets')).data!) {
    for (const { id: rank1Id } of (await ask(buyer, 'bargain.rank1List', { path: [String(id)] })).data!) {
      const wanted = { ...query, discountSettingId: String(id), rank1Id: String(rank1Id) }
      // The key names the list and the category, so a failure shows which of them are empty.
      counts[`set ${id}, ${rank1Id}`] = await countOf(ask(buyer, 'bargain.list', { query: wanted }))
    }
  }
  for (const { id } of goodsCollections) {
    const collectionId = String(id)
    const { data } = await ask(buyer, 'index.queryActiveRank2Id', { query: { collectionId } })
    for (const { rank2Id } of data!.details!) {
      const wanted = { ...query, collectionId, goodsCategoryId: String(rank2Id) }
      counts[`${id}, ${rank2Id}`] = await countOf(
        ask(buyer, 'index.listGoodsByCollectionId', { query: wanted }),
      )
    }
  }
  for (const { rank1Id, children = [] } of (await ask(buyer, 'findGoods.getGoodGoodsRankList')).data!) {
    // The empty id stands for the whole first-rank category, which is looked at besides each of
    // its children.
    for (const { rank2Id } of [{ rank2Id: '' }, ...children]) {
      const wanted = { ...query, rank1Id: String(rank1Id), rank2Id: String(rank2Id) }
      counts[`picked ${rank1Id}, ${rank2Id}`] = await countOf(
        ask(buyer, 'findGoods.listObjects', { query: wanted }),
      )
    }
  }
  // Compares the empty lists themselves with [], which prints their names on failure.
  expect(Object.entries(counts).filter(([, count]) => !count)).toEqual([])
  // Without this the check above would also pass if the loops had found no categories at all.
  expect(Object.keys(counts).length).toBeGreaterThan(80)
})

test('has much to show on every page of a campaign', async () => {
  const shops = { ...query, collectionId: String(shopCollections[2].id) }
  const replies = [
    ask(buyer, 'bargain.list', { query }),
    ask(buyer, 'index.startGoodsFlashList', { query }),
    ask(buyer, 'findGoods.listObjects', { query }),
    ask(buyer, 'index.listSellerByCollectionId', { query: shops }),
    ...systemActivities.map(({ id }) =>
      ask(buyer, 'index.listObjects', { query: { ...query, activityId: String(id) } }),
    ),
  ]
  // The requests were started when the array was built; here their replies are awaited in turn.
  for (const reply of replies) expect(await countOf(reply)).toBeGreaterThan(fiveScreens)
})

test('one flash sale gives way to the next, whose goods are then on sale', async () => {
  const world = newWorld()
  const known = buyerOf(world)
  const slots = async () => (await ask(known, 'index.goodsFlashTimeList')).data!
  const goodsOf = async (flashTimeId: unknown) =>
    (await ask(known, 'index.startGoodsFlashList', { query: { flashTimeId: String(flashTimeId) } })).rows
  // Slots come in order of time: ifStart is 1 for the running sale and 2 for one to come.
  const [running, next] = await slots()
  expect([running.ifStart, next.ifStart]).toEqual([1, 2])
  expect((await goodsOf(next.id))[0]).toMatchObject({ ifStart: 2, flashSaleUsableStock: expect.any(Number) })

  // Moves exactly to the end of the running sale: with 90 minutes left, by 90 minutes. At that
  // very moment the next sale must already be running, so the end no longer belongs to the old
  // one.
  await moveTime(world, flashSaleAt(now(world)).end - now(world))
  expect((await slots())[0]).toMatchObject({ id: next.id, ifStart: 1 })
  expect((await goodsOf(next.id))[0]).toMatchObject({ ifStart: 1, finishRate: expect.any(Number) })
})
