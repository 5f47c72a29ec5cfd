/*
 * Taps through a shop's goods tabs and compares the order that each tap leaves.
 */
import { expect, test } from 'vitest'
import { tapThrough } from '@/testing/tapThrough'
import { goodsTabs } from './sortTabs'

test('only by price a shop is sorted both ways', () => {
  // The fourth tap, 分类, leaves the order of 新品 as it is.
  expect(tapThrough(goodsTabs, '价格 价格 新品 分类 价格 销量 销量 综合')).toEqual([
    '价格 priceAsc=desc',
    '价格 priceAsc=asc',
    '新品 createDateAsc=desc',
    '新品 createDateAsc=desc',
    '价格 priceAsc=desc',
    '销量 salesAsc=desc',
    '销量 salesAsc=desc',
    '综合 totalBrowseAsc=desc',
  ])
})
