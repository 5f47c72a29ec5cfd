/*
 * Checks the detail of a goods, its limited prices and the stock behind it. The tests share one
 * world, so a change of stock has to be undone, as the last test does. Goods are picked by their
 * properties, which needs the seed to hold one of each kind.
 */
import { expect, it, test } from 'vitest'
import { findShelf, returnStock, takeStock } from '../trade/shelves'
import { formerGoods, goods, type Goods } from '../seed/catalogue'
import { ask, buyerOf, newWorld } from '../testing'
import { dailySpecials, flashSaleAt, newCustomerGoods } from '../seed/promotions'
import { shows } from '../seed/shows'
import { now } from '../clock'

const world = newWorld()
const buyer = buyerOf(world)
/**
 * The second parameter shows the same goods to another buyer of the same world.
 */
const detail = async (item: Goods, as = buyer) =>
  (await ask(as, 'bill.detail', { query: { goodsId: String(item.goodsId) } })).data

test('a goods is found by its number too, whether the zeros before it are there or not', async () => {
  const item = goods.find(({ spuCode }) => spuCode.startsWith('0'))!
  for (const spuCode of [item.spuCode, String(Number(item.spuCode))]) {
    const { data } = await ask(buyer, 'bill.detail', { query: { goodsId: '', spuCode } })
    expect(data.goodsId).toBe(item.goodsId)
  }
  // Two goods with one spuCode would make the lookup by number ambiguous.
  expect(new Set(goods.map(({ spuCode }) => spuCode)).size).toBe(goods.length)
})

test('what is off sale says so, what is deleted is refused', async () => {
  const [offSale, deleted] = formerGoods
  expect((await detail(offSale)).goodsStatus).toBe(3)
  await expect(detail(deleted)).rejects.toThrow('商品已删除')
})

/**
 * Worked out while the tests are collected, because it.each needs its table before any test runs.
 */
const onSale = flashSaleAt(now(world)).goods

// The later rows skip goods that are also in the flash sale or the first show, since another
// priceFlag could then be given.
it.each([
  ['flash sale', 1, onSale[0]],
  ['live show', 2, shows[0].goods.find(item => !onSale.includes(item))!],
  ['special offer', 3, dailySpecials.find(item => !shows[0].goods.includes(item))!],
])('gives the price of a %s for a limited number of units', async (_, priceFlag, item) => {
  const { goodsSkuList } = await detail(item)
  const offers = goodsSkuList.flatMap(({ goodsSkuFlash, shopPrice }) =>
    goodsSkuFlash ? [{ ...goodsSkuFlash, shopPrice }] : [],
  )
  expect(offers.length).toBeGreaterThan(0)
  for (const offer of offers) {
    // Nothing has been bought yet, so the number still to be had equals the limit.
    expect(offer).toMatchObject({ priceFlag, canBuyFlashGoodsNum: offer.limitedNum })
    expect(offer.discountShopPrice).toBeLessThan(offer.shopPrice)
  }
})

test('the price for new customers is for them alone', async () => {
  const item = newCustomerGoods.find(goods => !shows[0].goods.includes(goods))!
  const flagOf = async (mobile: string) =>
    (await detail(item, buyerOf(world, mobile))).goodsSkuList[0].goodsSkuFlash?.priceFlag
  expect([await flagOf('13800000001'), await flagOf('13800000003')]).toEqual([undefined, 4])
})

test('an order takes all that it needs or nothing, and a cancelled one gives it back', () => {
  const [one, other] = findShelf(
    world,
    goods.find(({ skus }) => skus[0].stock && skus[1]?.stock)!.goodsId,
  )!.skus
  const { stock, startWholesale } = one
  // Leaves exactly one starting quantity: stock 100 with startWholesale 10 takes 90. Two such
  // lines ask for 180, which is refused only if lines for the same sku are added up.
  const units = { goodsSkuId: one.goodsSkuId, count: stock - startWholesale }
  const tooMany = { goodsSkuId: other.goodsSkuId, count: other.stock + other.startWholesale }
  expect(() => takeStock(world, [units, tooMany])).toThrow(/^\d{6}商品库存不足/)
  expect(() => takeStock(world, [units, units])).toThrow('库存不足')
  expect(() => takeStock(world, [{ ...units, count: startWholesale + 1 }])).toThrow('起订量已变化')
  // The first order held a line that could have been met alone, so unchanged stock proves that
  // nothing is taken in part.
  expect(one.stock).toBe(stock)
  takeStock(world, [units])
  expect(one.stock).toBe(startWholesale)
  returnStock(world, [units])
  expect(one.stock).toBe(stock)
})
