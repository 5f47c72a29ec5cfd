/*
 * Holds priceDrop to its rules: a drop is told only for goods on sale that have become cheaper.
 */
import { expect, test } from 'vitest'
import { priceDrop } from './favourites'

// The amount has two decimals, and 0.3 less 0.2 gives exactly 0.10. An empty sale price is no
// price, not a drop of 100.
test.each([
  [{ goodsTempStatus: 2, salePrice: 88.5, favoriteSalePrice: 100 }, '11.50'],
  [{ goodsTempStatus: '2', salePrice: '0.2', favoriteSalePrice: '0.3' }, '0.10'],
  [{ goodsTempStatus: 2, salePrice: 100, favoriteSalePrice: 100 }, undefined],
  [{ goodsTempStatus: 2, salePrice: 110, favoriteSalePrice: 100 }, undefined],
  [{ goodsTempStatus: 3, salePrice: 88.5, favoriteSalePrice: 100 }, undefined],
  [{ goodsTempStatus: 2, salePrice: 88.5 }, undefined],
  [{ goodsTempStatus: 2, salePrice: '', favoriteSalePrice: 100 }, undefined],
] as const)('of %o the drop is %s', (goods, drop) => {
  expect(priceDrop(goods)).toBe(drop)
})
