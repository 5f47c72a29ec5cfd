/*
 * Asks the sandbox about shops as the app would and compares the answers with the seed: category
 * trees, full reductions, followed shops and recommendations. The tests share one buyer in one
 * world, so what a test changes there stays for those after it. Small helpers wrap ask and hand
 * back just the rows or data.
 */
import { expect, it, test } from 'vitest'
import { goods } from '../seed/catalogue'
import { examples } from '../seed/examples'
import { reductionOf } from '../seed/promotions'
import { exampleShops } from '../seed/shopTrees'
import { findShop, shops } from '../seed/shops'
import { ask, buyerOf, newWorld } from '../testing'

const buyer = buyerOf(newWorld())
/**
 * One page of 500 is meant to hold all hits, so that the tests can judge the whole result and not
 * a part of it.
 */
const goodsBy = async (body: object) =>
  (await ask(buyer, 'index.getGoodsByRank2', { body: { ...body, pageNum: 1, pageSize: 500 } })).rows
const treeOf = async ({ id }: { id: number }) =>
  (await ask(buyer, 'index.getClassify', { path: [String(id)] })).rows

it.each(['ofMarket', 'ownTree'] as const)('finds the goods of every category in the tree %s', async kind => {
  const shop = exampleShops[kind]
  for (const first of await treeOf(shop)) {
    // The flag of the first rank is passed on below as isSellerClass, 1 for a tree of the shop's
    // own and 0 for one of the market, and tells the search how to read the category id.
    expect(first.noSeller).toBe(kind === 'ownTree')
    for (const third of first.children!.flatMap(second => second.children!)) {
      const query = { sellerId: shop.id, goodsCategoryId: third.id }
      const found = await goodsBy({ ...query, isSellerClass: Number(first.noSeller) })
      // This has to stand beside the check of the sellers, because every is true for an empty
      // list.
      expect(found.length).toBeGreaterThan(0)
      expect(found.every(({ sellerId }) => sellerId === shop.id)).toBe(true)
    }
  }
})

test('a small shop has no categories', async () => {
  expect(await treeOf(exampleShops.withoutTree)).toEqual([])
})

test('a full reduction names its tiers or its goods, and leads to all that count for it', async () => {
  const reduction = ({ shop }: (typeof goods)[number]) =>
    ask(buyer, 'index.getActivityList', { query: { sellerId: String(shop.id), limit: '10' } })
  const { reductionOfShop, reductionOfGoods } = examples
  expect(await reduction(reductionOfShop)).toMatchObject({
    fullReduceFlag: 1,
    data: reductionOfShop.shop.fullReduction!.tiers,
  })
  // A reduction limited to some goods answers with goods cards in place of tiers, so data[0] has a
  // goodsId to search by.
  const { fullReduceFlag, data } = await reduction(reductionOfGoods)
  expect(fullReduceFlag).toBe(2)
  const sellerId = reductionOfGoods.shop.id
  const { rows } = await ask(buyer, 'index.getAllGoods', {
    body: { sellerId, reduceActivityId: data[0].goodsId },
    query: { pageNum: '1', pageSize: '500' },
  })
  const all = goods.filter(item => item.shop.id === sellerId && reductionOf(item))
  // The order is compared too: the rows must come in the order of the catalogue.
  expect(rows.map(({ goodsId }) => goodsId)).toEqual(all.map(({ goodsId }) => goodsId))
})

test('a followed shop is followed until the buyer takes it back', async () => {
  const { id } = shops[0]
  const isFollowed = async () =>
    (await ask(buyer, 'index.ifCollectShop', { query: { sellerId: String(id) } })).data
  await ask(buyer, 'index.addSellerCollection', { body: { sellerId: id } })
  expect(await isFollowed()).toBe(1)
  await ask(buyer, 'index.removeCollection', { path: [String(id)] })
  expect(await isFollowed()).toBe(0)
})

test('recommended shops are narrowed down to those that sell of a category', async () => {
  const [{ rankId, rankName }] = (await ask(buyer, 'page_cfg.shopRank1List')).data
  const query = { index: '1', size: '100', goods: 'yes' }
  // Besides collecting the shops, it checks that each one brings goods to show.
  const count = async (id: number) =>
    (await ask(buyer, 'page_cfg.shops', { query: { ...query, rankId: String(id) } })).rows.map(shop => {
      expect(shop.goods!.length).toBeGreaterThan(0)
      return findShop(shop.id)!
    })
  // No category has the id 0, so nothing is narrowed down and every shop must fit on the one page
  // of 100.
  expect(await count(0)).toHaveLength(shops.length)
  expect((await count(rankId)).every(({ departments }) => departments.includes(rankName as never))).toBe(true)
})
