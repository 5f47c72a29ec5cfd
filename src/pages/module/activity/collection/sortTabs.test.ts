/*
 * Taps through the tab lists without a page. Each expected entry is the tapped tab with the order
 * that holds after that tap.
 */
import { expect, test } from 'vitest'
import { tapThrough } from '@/testing/tapThrough'
import { marketTabs, pickedTabs, streetTabs } from './sortTabs'

test('a market is sorted both ways, and then no more', () => {
  // The third tap on 销量 reaches the empty order and the fourth starts over. 筛选 drops the order, so
  // 价格 begins with asc again.
  expect(tapThrough(marketTabs, '销量 销量 销量 销量 价格 筛选 价格')).toEqual([
    '销量 saleOrder=asc',
    '销量 saleOrder=desc',
    '销量',
    '销量 saleOrder=asc',
    '价格 priceOrder=asc',
    '筛选',
    '价格 priceOrder=asc',
  ])
})

test('a street keeps its order while a category is chosen', () => {
  // 分类 leaves desc in place, so the next tap on 价格 moves on to asc.
  expect(tapThrough(streetTabs, '价格 价格 分类 价格 综合排序')).toEqual([
    '价格 priceOrder=asc',
    '价格 priceOrder=desc',
    '价格 priceOrder=desc',
    '价格 priceOrder=asc',
    '综合排序',
  ])
})

test('hand-picked goods begin with the dearest and the best sellers', () => {
  expect(tapThrough(pickedTabs, '价格 价格 筛选 销量')).toEqual([
    '价格 priceAsc=desc',
    '价格 priceAsc=asc',
    '筛选',
    '销量 salesAsc=desc',
  ])
})
