/*
 * Pins down what a shop's goods are asked by, from the page's address to a chosen category and new
 * words.
 */
import { expect, test } from 'vitest'
import { firstQuery, ofCategory, wantedBy, withWords } from './goodsQuery'

test.each([
  [{}, { sellerId: '9', isSellerClass: null }],
  [{ isSellerClass: 'undefined' }, { sellerId: '9', isSellerClass: 0 }],
  [
    { goodsCategoryId: '5', isSellerClass: '1' },
    { sellerId: '9', goodsCategoryId: '5', isSellerClass: 1 },
  ],
  [{ reduceActivityId: 'undefined' }, { sellerId: '9', reduceActivityId: null, isSellerClass: null }],
])('a page opened with %o asks by %o', (query, asked) => {
  // The way through JSON drops undefined fields, so `{}` leaves just two. The text 'undefined'
  // becomes null, and `Number(null)` gives 0.
  expect(JSON.parse(JSON.stringify(firstQuery('9', wantedBy(query))))).toEqual(asked)
})

test('a category narrows a search down, and new words look everywhere again', () => {
  const found = { ...firstQuery('9', { appointGoodsIdList: [1, 2] }), words: '锤子' }
  const category = { goodsCategoryId: 5, goodsCategoryName: '工具', noSeller: true }
  const narrowed = { ...found, goodsCategoryId: 5, isSellerClass: 1 }
  expect(ofCategory(found, category)).toEqual(narrowed)
  // `isSellerClass` stays 1, only the category is reset.
  expect(withWords(narrowed, '钳子')).toEqual({ ...narrowed, words: '钳子', goodsCategoryId: null })
})
