/*
 * Lists the tabs above a category's goods with the sort fields that repeated taps go through,
 * ascending first.
 */
import type { CategoryGoodsQuery } from '@/api/records/category'
import type { SortTab } from '@/components/browse/sorting'

export const categoryTabs: SortTab<CategoryGoodsQuery, 'filter'>[] = [
  { text: '综合排序' },
  { text: '销量', orders: [{ salesAsc: 'asc' }, { salesAsc: 'desc' }] },
  { text: '价格', orders: [{ priceAsc: 'asc' }, { priceAsc: 'desc' }] },
  { text: '筛选', opens: 'filter', marked: true },
]
