/*
 * Walks the categories offered for factory goods and checks that each second category leads to
 * goods and holds no more than the one above it. It also checks that factories themselves are
 * listed.
 */
import { expect, test } from 'vitest'
import type { Id } from '../../src/api'
import { ask, buyerOf, newWorld } from '../testing'

test('factories have goods in every category that is offered, and their shops are listed', async () => {
  const buyer = buyerOf(newWorld())
  const goodsOf = async (...path: Id[]) =>
    (
      await ask(buyer, 'factoryDelivery.getFactoryShipmentGoodsList', {
        query: { goodsCategoryIdList: path.join(), pageSize: '1000' },
      })
    ).rows
  const { data } = await ask(buyer, 'factoryDelivery.getFactoryShipmentGoodsListCategory')
  expect(data.length).toBeGreaterThan(5)
  const all = await goodsOf()
  // Compared with an empty array, so that a failure shows the goods in question.
  expect(all.filter(({ sellerType }) => Number(sellerType) !== 2)).toEqual([])
  for (const { goodsCategoryId: first, children } of data) {
    const ofFirst = await goodsOf(first)
    // Strictly fewer, so a category that was ignored by the search would fail here. Below,
    // equality is allowed, since one second category may hold everything of its first.
    expect(ofFirst.length).toBeLessThan(all.length)
    for (const { goodsCategoryId: second } of children!) {
      const ofSecond = await goodsOf(first, second)
      expect(ofSecond.length).toBeGreaterThan(0)
      expect(ofSecond.length).toBeLessThanOrEqual(ofFirst.length)
    }
  }
  const { rows } = await ask(buyer, 'factoryDelivery.getFactoryShipmentStoreList')
  expect(rows.length).toBeGreaterThan(3)
})
