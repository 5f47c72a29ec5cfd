/*
 * Pins down the sums, counts and refusals that stand between a purchase list and an order. Sample
 * shops are turned into entries, and what the functions make of them is compared with fixed
 * values.
 */
import { expect, test } from 'vitest'
import type { CartSku } from '@/api/records/purchaseList'
import { parseMoney, wholePoints } from '@/util/money'
import { confirmItems, problemOf } from './checkout'
import { entriesOf, isLine } from './entries'
import { goods, shop, sku } from './samples'
import { tickedLines, totalsOf } from './totals'

/**
 * Without specifications the goods still gives one entry, which has no line. The filter drops it,
 * so `linesOf()` is the empty choice.
 */
const linesOf = (...skus: ReturnType<typeof sku>[]) => entriesOf([shop(1, [goods(1, skus)])]).filter(isLine)

// In the first case 5 pieces cost 8 and the other 7 cost 10: 40 + 70 = 110, and the member price
// of 7 plays no part. In the third, 100 * 0.29 gives 28.999999999999996 in floating point, which
// cut to whole points would be 28.
test.each<[string, Partial<CartSku>, string, number]>([
  [
    'an offer that runs out',
    { ifFlash: 1, canBuyFlashGoodsNum: 5, shopPrice: 8, usualShopPrice: 10, vipPrice: 7, goodsCount: 12 },
    '110.00',
    11,
  ],
  ['the member price', { vipPrice: 9.5, shopPrice: 10 }, '95.00', 9],
  [
    'amounts that floating point gets wrong',
    { shopPrice: 10, returnKelboRatio: 0.29, goodsCount: 10 },
    '100.00',
    29,
  ],
  ['a tenth of a cent', { shopPrice: 0.1005, goodsCount: 10, returnKelboRatio: 1.1 }, '1.01', 1],
])('%s: what a line comes to, and the points for it', (_, fields, amount, points) => {
  const totals = totalsOf(linesOf(sku(1, fields)))
  expect([parseMoney(totals.amountTo), wholePoints(totals.virtualMoney)]).toEqual([amount, points])
})

test('lines, goods and shops are counted, the same shop once for each list', () => {
  const entries = entriesOf([
    shop(1, [goods(1, [sku(11), sku(12, { goodsCount: 50 })]), goods(2, [sku(21)])]),
    shop(2, [goods(1, [sku(11), sku(12)])], { isFamilyNo: 1 }),
    shop(3, [goods(3, [sku(31)])]),
  ])
  // These are the three lines of the first list and one of the second. Goods 1 counts once in
  // either list, which makes three kinds, and the 50 pieces of one line count as a single line.
  const ticked = new Set(entries.slice(0, 4).map(({ key }) => key))
  const { numberStore, kindAmount, numberAmount } = totalsOf(tickedLines(entries, ticked))
  expect([numberStore, kindAmount, numberAmount]).toEqual([2, 3, 4])
})

/**
 * The samples want 10 pieces unless told otherwise, so a stock of 5 is too small.
 */
const scarce = { stock: 5 }
const empty = { goodsCount: 0 }

test.each([
  ['', [sku(1)]],
  ['请选择商品', []],
  ['规格3:该规格购买数量不能大于库存数量', [sku(1), sku(2, scarce), sku(3, scarce)]],
  ['规格2:该规格购买数量不能为0', [sku(1, empty), sku(2, empty), sku(3, scarce)]],
])('"%s" is what keeps lines from being ordered', (problem, skus) => {
  expect(problemOf(linesOf(...skus))).toBe(problem)
})

test('the confirmation page gets each line with its shop', () => {
  expect(confirmItems(linesOf(sku(7, { isMiniAdd: '1' })))).toEqual([
    {
      shoppingCartId: 1,
      sellerId: 1001,
      sellerName: '店铺1',
      sellerType: 0,
      goodsId: 1,
      goodsSkuId: 7,
      goodsCount: 10,
      isMiniAdd: '1',
    },
  ])
})
