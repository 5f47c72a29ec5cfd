/*
 * Tables of cases for two helpers of the recommended offers: whether a list of prices breaks the
 * price line, and when a flash sale ends.
 */
import { expect, test } from 'vitest'
import type { FlashSaleGoods } from '@/api/records/offer'
import { flashSaleOf } from './flashSale'
import { breaksPriceLine } from './offerBlocks'

test.each([
  [[[9.9, 12]], false],
  [[[12.5, '15.00']], true],
  [[['99', 12345]], false],
  [
    [
      [9.9, 12],
      ['128.5', 1],
      [1288, 15000],
    ],
    true,
  ],
  [[[undefined, 12345678]], false],
])('the normal prices of %j stand on lines of their own: %s', (prices, broken) => {
  // The defaults turn an absent price into null.
  const list = prices.map(([discountShopPrice = null, shopPrice = null]) => ({
    discountShopPrice,
    shopPrice,
  }))
  expect(breaksPriceLine(list)).toBe(broken)
})

// The time left is added to the given 1000, so 60000 ends at 61000.
test.each([
  [60000, 61000],
  ['60000', 61000],
  [undefined, 0],
  ['soon', 0],
])('a flash sale with %s milliseconds left ends at %i', (activityEndTime, endTime) => {
  expect(flashSaleOf([{ activityEndTime } as FlashSaleGoods], 1000).endTime).toBe(endTime)
})
