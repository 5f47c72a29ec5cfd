/*
 * Checks that a buyer's orders with one seller can be narrowed by day, by comparing the answer
 * with the order book.
 */
import { expect, test } from 'vitest'
import { ask, buyerOf, newWorld } from '../testing'
import { writtenTime } from '../clock'
import { ordersOf } from '../trade/orderBook'

test('of the orders with a seller those of some days are found', async () => {
  const buyer = buyerOf(newWorld())
  const all = ordersOf(buyer)
    .flatMap(({ orders }) => orders)
    .filter(({ shop }) => shop.id === 3001)
  const find = async (query: object) =>
    (
      await ask(buyer, 'csSeller.getChatOrderList', {
        query: { sellerId: '3001', pageSize: '999', ...query },
      })
    ).rows!.map(({ orderNo }) => orderNo)
  expect(await find({})).toEqual(all.map(({ no }) => no))

  // Takes the day of the fourth order, so the seller needs at least four.
  const day = writtenTime(all[3].times.created).slice(0, 10)
  const dayOf = (no?: string) => writtenTime(all.find(order => order.no === no)!.times.created).slice(0, 10)
  // One day as both begin and end still finds its orders, so both limits are inclusive.
  const found = await find({ beginSearchDate: day, endSearchDate: day })
  expect(found).toContain(all[3].no)
  expect(new Set(found.map(dayOf))).toEqual(new Set([day]))
  expect(await find({ endSearchDate: '2000-01-01' })).toEqual([])
})
