/*
 * Checks both halves of a deletion: what is sent for the ticked entries, and what `without` then
 * leaves of the shops. The cases pick entries by their index in one shared sample, so a change to
 * its order or size changes what they mean.
 */
import { expect, test } from 'vitest'
import { isEmpty, ofGoods, ofSku, ofTicked, without } from './deletion'
import { entriesOf } from './entries'
import { goods, shop, sku } from './samples'

/**
 * The entries are numbered in this order: 0 to 2 are the lines of the first list, 3 is its goods
 * without lines, 4 is the plain line of the second list, and 5 and 6 are those from the transfer
 * order.
 */
const shops = [
  shop(1, [goods(1, [sku(11), sku(12)]), goods(2, [sku(21)]), goods(3, [])]),
  // The same goods on the list of a family account, and again from a transfer order.
  shop(2, [
    goods(1, [sku(11)]),
    goods(1, [sku(11, { isMiniAdd: '1' }), sku(12, { isMiniAdd: '1' })], { isMiniAdd: '1' }),
  ]),
]
const entries = entriesOf(shops)
const idsOf = (list: typeof shops) =>
  entriesOf(list).map(
    entry => `${entry.shop.id}/${entry.sku?.goodsSkuId ?? entry.goods.goodsId}/${entry.goods.isMiniAdd}`,
  )
const everything = idsOf(shops)

/**
 * For a whole goods the second number is the id of the goods: `key(1, 1)` means goods 1, `key(1,
 * 11)` specification 11.
 */
const key = (shoppingCartId: number, goodsSkuId: number, isMiniAdd = '0') => ({
  shoppingCartId,
  goodsSkuId,
  isMiniAdd,
})

// Entries 4 to 6 make up the whole second shop. Because the list is partial they are still sent as
// single lines, and not as a shop.
test.each([
  ['a whole shop', [0, 1, 2, 3], false, { sellerDeleteIdList: [{ sellerId: 1001, shoppingCartId: 1 }] }],
  ['a whole goods', [0, 1], false, { goodsDeleteList: [key(1, 1)] }],
  ['a goods without lines', [3], false, { goodsDeleteList: [key(1, 3)] }],
  ['single lines', [0, 5], false, { skuDeleteList: [key(1, 11), key(2, 11, '1')] }],
  [
    'the lines that a search shows, and no other',
    [4, 5, 6],
    true,
    { skuDeleteList: [key(2, 11), key(2, 11, '1'), key(2, 12, '1')] },
  ],
  ['nothing', [], false, {}],
])('%s: what is ticked is sent, and disappears', (_, indexes, partial, sent) => {
  const ticked = new Set(indexes.map(index => entries[index].key))
  const deletion = ofTicked(shops, ticked, partial)
  expect(deletion).toEqual({ sellerDeleteIdList: [], goodsDeleteList: [], skuDeleteList: [], ...sent })
  expect(isEmpty(deletion)).toBe(!indexes.length)
  expect(idsOf(without(shops, deletion))).toEqual(
    everything.filter((_id, index) => !(indexes as number[]).includes(index)),
  )
})

test('one goods or line goes with all that it leaves empty, and other shops stay the same objects', () => {
  const [first, second] = shops
  // Entry 4 alone goes. The goods with the same id from the transfer order stays, since
  // `isMiniAdd` is part of the key.
  expect(idsOf(without(shops, ofGoods(second, second.shoppingCartGoodsList[0])))).toEqual(
    everything.toSpliced(4, 1),
  )
  expect(without(shops, ofGoods(second, second.shoppingCartGoodsList[0]))[0]).toBe(first)
  const small = shop(3, [goods(5, [sku(51)])])
  // The line is the last of its goods, and the goods the last of its shop, so both go with it. A
  // newly made sku will do, as lines are matched by key.
  expect(without([first, small], ofSku(small, sku(51)))).toEqual([first])
})
