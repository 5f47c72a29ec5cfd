/*
 * Checks the rules by which the kinds of sheet differ: the words for an offer's limit, the stock
 * and the largest quantity, and then the sum and the order of specifications. The cases share one
 * offer and change single fields of it.
 */
import { expect, test } from 'vitest'
import type { GoodsSku, GoodsSkuFlash } from '@/api/records/goodsDetail'
import { parseMoney } from '@/util/money'
import { inSheetOrder, limitText, sheetKinds, sumsOf } from './sheetKinds'

const flash = {
  discountShopPrice: 8.8,
  canBuyFlashGoodsNum: 3,
  limitedNum: 10,
  flashSaleUsableStock: 23,
}
/**
 * Without an argument there is no offer; an empty object gives the offer unchanged.
 */
const sku = (fields?: Partial<GoodsSkuFlash>) =>
  ({ stock: 50, shopPrice: 10, goodsSkuFlash: fields && { ...flash, ...fields } }) as GoodsSku

test.each([
  ['order', 1, '限购数量：10(超出限购可原价购买）'],
  ['order', 2, '直播价限购数量：10,可购3(超出限购可原价购买）'],
  ['order', 3, '特价限购数量：10,可购3(超出限购可原价购买）'],
  ['order', '4', '新客专享价限购数量：10,可购3(超出限购可原价购买）'],
  ['order', 0, ''],
  ['reselection', 3, '特价限购数量：10(超出限购可原价购买）'],
  ['reselection', 4, ''],
  ['live', 2, '直播价限购数量：10(超出限购可原价购买）'],
] as const)('%s: the limit of an offer of kind %s', (kind, priceFlag, text) => {
  // The kind of offer is looked up as a key, so '4' works like 4. A kind without words for it
  // gives an empty text.
  expect(limitText(sheetKinds[kind], sku({ priceFlag }))).toBe(text)
  expect(limitText(sheetKinds[kind], sku({ priceFlag, limitedNum: 0 }))).toBe('')
})

test.each([
  ['order', sku(), 50, '库存：50'],
  ['order', sku({}), 50, '库存：50/活动库存：23'],
  ['order', sku({ flashSaleUsableStock: 0 }), 50, '库存：50'],
  ['reselection', sku(), 50, '库存：50'],
  ['reselection', sku({}), 23, '库存：23'],
  ['reselection', sku({ flashSaleUsableStock: 0 }), 0, '库存：50'],
  ['live', sku({}), 50, '活动库存：50'],
] as const)('%s: how much there is of %o', (name, item, most, text) => {
  const kind = sheetKinds[name]
  expect([kind.most(item), kind.stock(item)]).toEqual([most, text])
})

// Only 3 of the 5 pieces get the offer: 3 × 8.80 + 2 × 10 = 46.40. With 2 × 10 for the other
// specification that is 66.40.
test('the sum follows the price of each specification', () => {
  const sums = sumsOf(
    [
      { sku: sku({}), count: 5 },
      { sku: sku(), count: 2 },
    ],
    sheetKinds.order,
  )
  expect({ ...sums, amount: parseMoney(sums.amount) }).toEqual({ amount: '66.40', kinds: 2, units: 7 })
})

test('what is on offer comes first, in the order of the goods', () => {
  // Equal items can't be told apart by value, so the expected order is given by index.
  const skus = [sku(), sku({}), sku(), sku({})]
  expect(inSheetOrder(skus)).toEqual([skus[1], skus[3], skus[0], skus[2]])
})
