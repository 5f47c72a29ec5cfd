/*
 * Checks when a sorting counts as new, which tab shows a direction, and how a chosen name takes
 * the place of a tab's text.
 */
import { expect, test } from 'vitest'
import { directionOf, isNewOrder, textOf, type SortTab } from './sorting'

test('a list is sorted anew when the field changes, not when its order turns', () => {
  const unsorted = { clickTab: 0, order: {} }
  const sales = { clickTab: 1, order: { salesAsc: 'asc' } }
  expect(isNewOrder(unsorted, sales)).toBe(true)
  expect(isNewOrder(sales, { clickTab: 1, order: { salesAsc: 'desc' } })).toBe(false)
  expect(isNewOrder(sales, { clickTab: 2, order: { priceAsc: 'asc' } })).toBe(true)
  // An empty order has no field that could be new, so going back to it gives false.
  expect(isNewOrder(sales, unsorted)).toBe(false)
})

test('only the tab that has sorted the list tells which way', () => {
  const tabs: SortTab<{ sales?: string; price?: string }>[] = [
    { text: '销量', orders: [{ sales: 'asc' }, { sales: 'desc' }, {}] },
    { text: '价格', orders: [{ price: 'asc' }, { price: 'desc' }, {}] },
  ]
  const directions = (order: object) => tabs.map(tab => directionOf(tab, { clickTab: 0, order }))
  expect(directions({ price: 'desc' })).toEqual([undefined, 'desc'])
  expect(directions({})).toEqual([undefined, undefined])
})

// Five characters are the threshold, whatever length is kept: a name of four stays whole, one of
// five gets the sign even with nothing cut, and six cut to four lose two.
test.each([
  [[5, '…'], '', '分类'],
  [[5, '…'], '冲击钻头', '冲击钻头'],
  [[5, '…'], '电动螺丝刀', '电动螺丝刀…'],
  [[4, '...'], '电动螺丝刀头', '电动螺丝...'],
  [undefined, '电动螺丝刀头', '电动螺丝刀头'],
] as const)('shortened to %s, the name "%s" is written "%s"', (shortened, name, text) => {
  expect(textOf({ text: '分类', shortened: shortened && [...shortened] }, name)).toBe(text)
})
