/*
 * Checks how the list of an after-sales case is ticked, deleted and summed up. Sample records go
 * through caseShop or straight into entries, taps are applied to the ticks one after another, and
 * the outcome is read as a deletion, a set of lines or an amount. The cases centre on when the
 * shop as a whole is meant and when only some of its goods or lines are.
 */
import { expect, test } from 'vitest'
import { parseMoney, wholePoints } from '@/util/money'
import { entriesOf, isLine, type Entry } from './entries'
import {
  caseShop,
  caseTotals,
  deletionOf,
  isTicked,
  nothing,
  stillFree,
  tap,
  type TickKind,
} from './replenishment'
import { goods, shop, sku } from './samples'

// With 3 of 5 pieces at the activity price, 3 × 8 + 2 × 10 = 44. With all 5 it is 5 × 8 = 40.
// Kelbo are 10 × 5 × 0.1 = 5 in both cases. The vipPrice of 5 has no influence, since caseShop
// drops it.
test.each([
  [5, 3, '44.00'],
  [5, 5, '40.00'],
])(
  'of %i pieces %i cost the activity price, and Kelbo go by the regular one',
  (goodsCount, canBuyFlashGoodsNum, amount) => {
    const line = sku(1, {
      ifFlash: 1,
      salePrice: 8,
      shopPrice: 10,
      canBuyFlashGoodsNum,
      goodsCount,
      vipPrice: 5,
    })
    const { amountTo, virtualMoney } = caseTotals(
      entriesOf([caseShop(shop(1, [goods(1, [line])]))]).filter(isLine),
    )
    expect([parseMoney(amountTo), wholePoints(virtualMoney)]).toEqual([amount, 5])
  },
)

const list = (...rows: Parameters<typeof goods>[]) =>
  caseShop(
    shop(
      1,
      rows.map(row => goods(...row)),
    ),
  )
/** Two goods on sale, one of them with a line that is sold out. */
const onSale = list([1, [sku(11), sku(12, { stock: 0 })]], [2, [sku(21)]])
/** One on sale, one off sale. */
const mixed = list([1, [sku(11)]], [2, [sku(21), sku(22)], { goodsStatus: 3 }])
/**
 * With nothing on sale, goods off sale count like any others when it is decided whether everything
 * is ticked.
 */
const offSale = list([1, [sku(11)], { goodsStatus: 3 }], [2, [sku(21)], { goodsStatus: 3 }])

const all = (of: typeof onSale) => entriesOf([of])
/**
 * An id of 0 stands for every entry, as the boxes for the seller and the whole list need it.
 */
const entriesFor = (of: typeof onSale, kind: TickKind, id = 0): Entry[] =>
  all(of).filter(
    ({ goods: { goodsId }, sku: line }) => !id || (kind === 'line' ? line?.goodsSkuId : goodsId) === id,
  )

/**
 * The sample shop 1 has the seller id 1001.
 */
const wholeSeller = { sellerDeleteIdList: [1001], goodsDeleteList: [], skuDeleteList: [] }
/**
 * Goods ids travel under the name goodsSkuId, too, and the cart id is that of the shop.
 */
const some = (goodsIds: number[], skuIds: number[] = []) => ({
  sellerDeleteIdList: [],
  goodsDeleteList: goodsIds.map(goodsSkuId => ({ shoppingCartId: 1, goodsSkuId })),
  skuDeleteList: skuIds.map(goodsSkuId => ({ shoppingCartId: 1, goodsSkuId })),
})

// The seller's box and the list's box tick the same lines but differ in the deletion: only the
// latter names the seller. Ticking goods or lines names him as soon as nothing on sale is left
// unticked.
test.each<[string, typeof onSale, [TickKind, number?][], object]>([
  ['the box for everything', onSale, [['list']], wholeSeller],
  ["the seller's box, which ticks each goods for itself", onSale, [['seller']], some([1, 2])],
  ['one goods of two', onSale, [['goods', 1]], some([1])],
  ['a single line', onSale, [['line', 12]], some([], [12])],
  [
    'all goods, one by one',
    onSale,
    [
      ['goods', 1],
      ['line', 21],
    ],
    wholeSeller,
  ],
  ['all goods, and one of them no more', onSale, [['list'], ['line', 12]], some([2], [11])],
  ['all that is on sale, and what is off sale with it', mixed, [['goods', 1]], wholeSeller],
  ['a line off sale, where nothing is on sale', offSale, [['line', 11]], some([1])],
  ['everything, where nothing is on sale', offSale, [['list']], wholeSeller],
  [
    'a line that is ticked and unticked',
    offSale,
    [
      ['line', 11],
      ['line', 11],
    ],
    some([]),
  ],
])('what is deleted by %s', (_, of, taps, deletion) => {
  let ticks = nothing
  // Each tap starts from the ticks that the one before has left, so the order of the taps counts.
  for (const [kind, id] of taps) ticks = tap(kind, entriesFor(of, kind, id), all(of), ticks, true)
  expect(JSON.parse(JSON.stringify(deletionOf(of, ticks)))).toEqual(deletion)
})

test('outside edit mode only what there is can be ticked, and all of it is everything', () => {
  const ticks = tap('list', all(onSale), all(onSale), nothing, false)
  expect(ticks.lines.size).toBe(2)
  for (const kind of ['list', 'seller'] as const) expect(isTicked(kind, all(onSale), ticks, false)).toBe(true)
  expect(isTicked('goods', entriesFor(onSale, 'goods', 1), ticks, false)).toBe(true)
  // Nothing can be ordered here, so nothing is left to tick and the box for everything counts as
  // ticked.
  expect(isTicked('list', all(offSale), nothing, false)).toBe(true)
  expect(tap('seller', all(offSale), all(offSale), nothing, false).lines.size).toBe(0)

  const edited = tap('seller', all(mixed), all(mixed), nothing, true)
  expect([edited.lines.size, stillFree(edited, all(mixed)).lines.size]).toEqual([3, 1])
})
