/*
 * Checks the sorting after each tap: a third tap on the same tab returns to ascending, and the
 * filter keeps the order.
 */
import { expect, test } from 'vitest'
import { tapThrough } from '@/testing/tapThrough'
import { categoryTabs } from './sortTabs'

test('a category is sorted one way and the other, also while it is narrowed down', () => {
  expect(tapThrough(categoryTabs, '销量 销量 销量 价格 筛选 综合排序')).toEqual([
    '销量 salesAsc=asc',
    '销量 salesAsc=desc',
    '销量 salesAsc=asc',
    '价格 priceAsc=asc',
    '筛选 priceAsc=asc',
    '综合排序',
  ])
})
