/*
 * Checks the ticks on the purchase list: which lines can be ticked, what each kind of box ticks
 * and unticks, and what survives a reload or the end of edit mode. Shops are first flattened into
 * entries, and ticks are a set of the entries' keys, so most expectations come down to a list of
 * ids. The sample list with two shops is shared by many tests, which pass it to functions that
 * return new sets.
 */
import { describe, expect, test } from 'vitest'
import type { CartGoods, CartShop, CartSku } from '@/api/records/purchaseList'
import { entriesOf, isSelectable, type Entry } from './entries'
import { goods, shop, sku } from './samples'
import {
  endOfEditing,
  isChecked,
  isDisabled,
  selectable,
  stillTicked,
  tap,
  tickedOnArrival,
  type BoxKind,
} from './selection'

const only = (shops: CartShop[]) => entriesOf(shops)[0]

test.each<[string, boolean, Partial<CartGoods>, Partial<CartSku>]>([
  ['an ordinary line', true, {}, {}],
  ['one whose status comes as a text', true, { goodsStatus: '4' }, {}],
  ['one off sale', false, { goodsStatus: 3 }, {}],
  ['one of a goods without stock', false, { ifHasStock: false }, {}],
  ['one that is sold out', false, {}, { stock: 0 }],
  ['one whose minimum has changed', false, {}, { startWholesaleIfChange: true }],
  ['one without a quantity', false, {}, { goodsCount: 0 }],
  ['one whose specification has no stock', false, {}, { ifHasStock: false }],
  ['one whose specification is removed', false, {}, { ifDel: true }],
])('%s can be ticked: %s', (_, expected, ofGoods, ofSku) => {
  const entry = only([shop(1, [goods(1, [sku(1, ofSku)], ofGoods)])])
  // A line can be ticked exactly when its own box is enabled, so both are held against the same
  // expectation.
  expect([isSelectable(entry), !isDisabled([entry], { editing: false })]).toEqual([expected, expected])
  // Edit mode is for deleting, so even a line that can't be ordered has a working box.
  expect(isDisabled([entry], { editing: true })).toBe(false)
})

/** A shop with a good line, one whose minimum has changed, one sold out, and a goods off sale. */
const mixed = shop(1, [
  goods(1, [sku(11), sku(12, { startWholesaleIfChange: true }), sku(13, { stock: 0 })]),
  goods(2, [sku(21)], { goodsStatus: 3 }),
  goods(3, []),
])
const next = shop(2, [goods(4, [sku(41), sku(42)])])
/**
 * Seven entries in this order: 11, 12, 13, 21, 3, 41, 42. Goods 3 has no lines and still gets an
 * entry, so that it can be deleted. The slices below rely on this order.
 */
const all = entriesOf([mixed, next])

/** What is ticked, by the ids of the specifications or goods. */
const idsOf = (keys: Iterable<string>) => [...keys].map(key => Number(/(\d+) \d$/.exec(key)![1]))
/**
 * Goes through the real entries to find the keys, so a test never has to spell out a key itself.
 */
const keysOf = (...ids: number[]) =>
  new Set(all.map(({ key }) => key).filter(key => ids.includes(idsOf([key])[0])))

const boxes: Record<string, [kind: BoxKind, entries: Entry[]]> = {
  'a line': ['line', all.slice(0, 1)],
  'a line whose minimum has changed': ['line', all.slice(1, 2)],
  'a goods': ['goods', all.slice(0, 3)],
  'a goods off sale': ['goods', all.slice(3, 4)],
  'a shop': ['shop', entriesOf([mixed])],
  'the list': ['list', all],
}

describe.each([
  // A changed minimum gets to the confirmation page by the box of its shop or goods alone.
  { editing: false, ticks: [[11], [], [11, 12], [], [11, 12], [11, 41, 42]] },
  {
    editing: true,
    ticks: [[11], [12], [11, 12, 13], [21], [11, 12, 13, 21, 3], [11, 12, 13, 21, 3, 41, 42]],
  },
])('with edit mode $editing', ({ editing, ticks }) => {
  test.each(Object.keys(boxes).map((name, index) => [name, ticks[index]] as const))(
    'the box of %s ticks %j, is ticked then, and unticks them again',
    (name, expected) => {
      const [kind, entries] = boxes[name]
      const ticked = tap(kind, entries, all, { ticked: new Set(), editing })
      expect(idsOf(ticked)).toEqual(expected)
      // A box that has nothing to tick, such as a goods off sale outside edit mode, doesn't count
      // as ticked.
      expect(isChecked(entries, { ticked, editing })).toBe(expected.length > 0)
      expect(tap(kind, entries, all, { ticked, editing })).toEqual(new Set())
    },
  )
})

test('a half-ticked shop is ticked by the first tap', () => {
  const entries = entriesOf([next])
  const half = { ticked: keysOf(41), editing: false }
  // One of two lines isn't enough, so the tap adds 42 and doesn't clear 41.
  expect(isChecked(entries, half)).toBe(false)
  expect(idsOf(tap('shop', entries, all, half))).toEqual([41, 42])
})

test('a goods that several family accounts want is ticked for all of them, but a line only for one', () => {
  // The same goods stands on the buyer's own list and on three family lists. The fourth differs by
  // isMiniAdd, which keeps it apart from the others.
  const wanted = [goods(1, [sku(11)])]
  const lists = [
    shop(1, wanted),
    shop(2, wanted, { isFamilyNo: 1 }),
    shop(3, wanted, { isFamilyNo: '1' }),
    shop(4, [goods(1, [sku(11, { isMiniAdd: '1' })], { isMiniAdd: '1' })], { isFamilyNo: 1 }),
  ]
  // The buyer's own list may say nothing of families.
  delete (lists[0] as Partial<CartShop>).isFamilyNo
  const entries = entriesOf(lists)
  const shopsTicked = (kind: BoxKind, index: number) => {
    const ticked = tap(kind, [entries[index]], entries, { ticked: new Set(), editing: false })
    // What has been ticked comes through a reload as it was.
    expect(tickedOnArrival(entriesOf(lists), { ticked, editing: false })).toEqual(ticked)
    return entries.filter(({ key }) => ticked.has(key)).map(({ shop: { id } }) => id)
  }
  expect(shopsTicked('goods', 1)).toEqual([2, 3])
  // Shops 2 and 3 go together although one flag is a number and the other a text. The buyer's own
  // list is ticked for itself.
  expect(shopsTicked('goods', 0)).toEqual([1])
  expect(shopsTicked('line', 1)).toEqual([2])
})

test('what stays ticked: outside edit mode what there is, after a reload what can be ticked, never what is not loaded', () => {
  // The added key belongs to no entry of the list, like a tick on something that isn't loaded.
  const ticked = new Set([...keysOf(11, 12, 13, 21), '99 99 0'])
  expect(idsOf(stillTicked(all, { ticked, editing: false }))).toEqual([11, 12])
  expect(idsOf(stillTicked(all, { ticked, editing: true }))).toEqual([11, 12, 13, 21])
  // A reload is stricter and drops 12 as well, since the buyer has to look at the new minimum
  // first.
  expect(idsOf(tickedOnArrival(all, { ticked, editing: false }))).toEqual([11])
  expect(idsOf(selectable(all, false))).toEqual([11, 41, 42])
})

test('the end of edit mode leaves ticked what was to be ordered, and what can be', () => {
  // Nothing was ticked before edit mode, so of the four ticks only 11 remains, the one that can be
  // ordered.
  expect(idsOf(endOfEditing(all, keysOf(11, 12, 13, 21), new Set()))).toEqual([11])
  expect(idsOf(endOfEditing(all, keysOf(11, 12), keysOf(12, 41)))).toEqual([11, 12])
})
