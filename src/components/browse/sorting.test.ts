import { expect, test } from 'vitest'
import { isNewOrder, sortBars, tapTab, textOf, unsorted, type SortTab } from './sorting'

/** Taps on one tab after the other, and what the list is sorted by after each. */
const cases: [bar: keyof typeof sortBars, taps: string, orders: string][] = [
  ['category', '销量 销量 销量 价格', 'salesAsc=asc salesAsc=desc salesAsc=asc priceAsc=asc'],
  ['category', '价格 筛选 综合排序', 'priceAsc=asc priceAsc=asc -'],
  ['market', '销量 销量 销量 销量', 'saleOrder=asc saleOrder=desc - saleOrder=asc'],
  ['market', '价格 销量 筛选 价格', 'priceOrder=asc saleOrder=asc - priceOrder=asc'],
  ['street', '价格 价格 分类 价格', 'priceOrder=asc priceOrder=desc priceOrder=desc priceOrder=asc'],
  [
    'search',
    '销量 销量 价格 分类 销量',
    'salesAsc=desc salesAsc=asc priceAsc=desc priceAsc=desc salesAsc=desc',
  ],
  ['findGoods', '价格 价格 筛选 价格', 'priceAsc=desc priceAsc=asc - priceAsc=desc'],
  [
    'shop',
    '价格 价格 新品 价格 销量 销量 综合',
    'priceAsc=desc priceAsc=asc createDateAsc=desc priceAsc=desc salesAsc=desc salesAsc=desc totalBrowseAsc=desc',
  ],
]

test.for(cases)('the bar "%s" after %s', ([bar, taps, orders]) => {
  const tabs: SortTab[] = sortBars[bar]
  let sorting = unsorted
  const found = taps.split(' ').map(text => {
    sorting = tapTab(
      tabs,
      sorting,
      tabs.findIndex(tab => tab.text === text),
    )
    return Object.entries(sorting.order).join().replace(',', '=') || '-'
  })
  expect(found.join(' ')).toBe(orders)
})

test('only some of the tabs that open something are marked', () => {
  const marked = (Object.keys(sortBars) as (keyof typeof sortBars)[]).flatMap(bar =>
    sortBars[bar].filter(
      (tab: SortTab, index) => tab.opens && tapTab(sortBars[bar], unsorted, index).clickTab === index,
    ),
  )
  expect(marked.map(({ text }) => text)).toEqual(['筛选', '筛选', '分类', '筛选'])
})

test('a list is sorted anew when the field changes, not when its order turns', () => {
  const sales = { clickTab: 1, order: { salesAsc: 'asc' } } as const
  expect(isNewOrder(unsorted, sales)).toBe(true)
  expect(isNewOrder(sales, { clickTab: 1, order: { salesAsc: 'desc' } })).toBe(false)
  expect(isNewOrder(sales, { clickTab: 2, order: { priceAsc: 'asc' } })).toBe(true)
  expect(isNewOrder(sales, unsorted)).toBe(false)
})

test.each([
  ['search', '', '分类'],
  ['search', '冲击钻头', '冲击钻头'],
  ['search', '电动螺丝刀', '电动螺丝刀…'],
  ['shop', '电动螺丝刀头', '电动螺丝...'],
] as const)('in the bar "%s" the category "%s" is written "%s"', (bar, name, text) => {
  expect(
    textOf(
      sortBars[bar].find(tab => tab.text === '分类')!,
      name,
    ),
  ).toBe(text)
})
