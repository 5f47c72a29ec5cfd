/*
 * Checks which price a specification shows, what a number of units costs on the goods page and on
 * the purchase list, which specification stands for its goods, and when goods are on sale. Amounts
 * are compared as text with two decimals, after `parseMoney`.
 */
import { expect, test } from 'vitest'
import type { GoodsDetail, GoodsSku, GoodsSkuFlash } from '@/api/records/goodsDetail'
import type { CartSku } from '@/api/records/purchaseList'
import { parseMoney } from './money'
import { amountOf, cartPrice, isOnSale, shownPrice, shownSku, skuPrice } from './prices'

/**
 * Three units can be had at the offer's price. Five units at 8.8 and a usual 10 make 3 × 8.8 + 2 ×
 * 10 = 46.40.
 */
const offer = (priceFlag: GoodsSkuFlash['priceFlag'], discountShopPrice = 8.8): GoodsSkuFlash => ({
  priceFlag,
  discountShopPrice,
  canBuyFlashGoodsNum: 3,
  limitedNum: 3,
  flashSaleUsableStock: 60,
})

test.each([
  ['regular', { shopPrice: 10 }, 10, undefined, '50.00'],
  ['regular', { shopPrice: 10, vipPrice: 9 }, 10, undefined, '45.00'],
  ['flashSale', { shopPrice: 10, goodsSkuFlash: offer(1) }, 8.8, 10, '46.40'],
  ['live', { shopPrice: 10, goodsSkuFlash: offer('2') }, 8.8, 10, '46.40'],
  ['special', { shopPrice: 10, vipPrice: '0.00' as never, goodsSkuFlash: offer(3) }, 8.8, 10, '46.40'],
  ['newCustomer', { shopPrice: 10, vipPrice: 9, goodsSkuFlash: offer(4) }, 8.8, 10, '45.00'],
  ['other', { shopPrice: 10, goodsSkuFlash: offer(9 as never) }, 8.8, 10, '46.40'],
  // It is shown without the offer, and costs what the offer says.
  ['regular', { shopPrice: 10, goodsSkuFlash: offer(0) }, 10, undefined, '46.40'],
])('%s price: what is shown, and what five units cost', (kind, sku, price, oldPrice, amount) => {
  // The member price has a test of its own. `toEqual` takes a missing `oldPrice` for an undefined
  // one.
  const { memberPrice: _, ...shown } = shownPrice(sku)
  expect(shown).toEqual({ kind, price, oldPrice })
  expect(parseMoney(amountOf(5, skuPrice(sku)))).toBe(amount)
})

test('a member price is shown beside the others', () => {
  // Zero, also as text, and null mean that there is no member price.
  const shown = [9, 0, '0.00' as never, null].map(
    vipPrice => shownPrice({ shopPrice: 10, vipPrice }).memberPrice,
  )
  expect(shown).toEqual([9, undefined, undefined, undefined])
})

// Here an offer beats the member price, unlike in `skuPrice`: twelve units make 5 × 8 + 7 × 10 =
// 110, and the 7 for members plays no part.
test.each<[string, Pick<CartSku, 'ifFlash'> & Partial<CartSku>, number, string]>([
  ['the offer, then the usual price', { ifFlash: 1, vipPrice: 7 }, 12, '110.00'],
  ['the offer alone, up to its limit', { ifFlash: '1' }, 5, '40.00'],
  ['the usual price, once the offer is used up', { ifFlash: 1, canBuyFlashGoodsNum: 0 }, 2, '20.00'],
  ['the member price', { ifFlash: 0, vipPrice: 7 }, 2, '14.00'],
  ['the regular price', { ifFlash: 0, vipPrice: '0' as never }, 2, '16.00'],
])('a line of the purchase list costs %s', (_, fields, count, amount) => {
  // The fields of a row come last so that they can replace the limit of 5, even by 0.
  const line = { shopPrice: 8, usualShopPrice: 10, canBuyFlashGoodsNum: 5, ...fields }
  expect(parseMoney(amountOf(count, cartPrice(line)))).toBe(amount)
})

const sku = (goodsSkuId: number, shopPrice: number, activityPrice?: number) =>
  ({ goodsSkuId, shopPrice, goodsSkuFlash: activityPrice && offer(1, activityPrice) }) as GoodsSku

// Once one specification has an offer, those without are out, so 6 loses to 7.5. Of equal prices
// the first stays, as only a lower one replaces it.
test.each([
  ['the cheapest', [sku(1, 12), sku(2, 9.5), sku(3, 10)], 2],
  ['the cheapest on offer', [sku(1, 12, 8), sku(2, 12, 7.5), sku(3, 6)], 2],
  ['the first of two', [sku(1, 12), sku(2, 9, 8), sku(3, 11, 8)], 2],
])('%s specification stands for its goods', (_, skus, id) => {
  expect(shownSku(skus).goodsSkuId).toBe(id)
})

const bolt = (skuName: string, shopPrice: number) => ({ skuName, shopPrice }) as GoodsSku
const bolts = [
  bolt('M6*60(100支)', 8.5),
  bolt('M8*60(50支)', 12.2),
  bolt('M8*80(50支)', 14),
  bolt('M10*5米', 20),
]

// A size has to match as a whole: "10" finds M10 and not the 100 in a pack's name, and "M1"
// doesn't find M10. Where no size fits, the cheapest of all is shown, 8.5.
test.each([
  ['M8', 12.2],
  ['m8×80 螺栓', 14],
  ['10', 20],
  ['5m', 20],
  ['M1', 8.5],
  ['6.5', 8.5],
  ['螺栓', 8.5],
  [undefined, 8.5],
])('whoever has searched for "%s" sees the price %d', (words, price) => {
  expect(shownSku(bolts, words).shopPrice).toBe(price)
})

// A status that is missing, empty or zero counts as on sale.
test.each<[GoodsDetail['goodsStatus'], boolean]>([
  [undefined, true],
  ['' as never, true],
  [0, true],
  ['4', true],
  [3, false],
])('a goods of status %s is on sale: %s', (goodsStatus, onSale) => {
  expect(isOnSale({ goodsStatus })).toBe(onSale)
})
