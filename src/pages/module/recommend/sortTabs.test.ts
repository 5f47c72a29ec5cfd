/*
 * Taps through `resultTabs` and compares the order after each tap: 分类 and 筛选 open something and
 * keep the last order.
 */
import { expect, test } from 'vitest'
import { tapThrough } from '@/testing/tapThrough'
import { resultTabs } from './sortTabs'

test('results begin with the dearest and the best sellers, whatever they are narrowed down by', () => {
  expect(tapThrough(resultTabs, '销量 销量 价格 分类 筛选 销量 综合排序')).toEqual([
    '销量 salesAsc=desc',
    '销量 salesAsc=asc',
    '价格 priceAsc=desc',
    '分类 priceAsc=desc',
    '分类 priceAsc=desc',
    '销量 salesAsc=desc',
    '综合排序',
  ])
})
