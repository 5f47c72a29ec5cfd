import type { GoodsSearchQuery } from '@/api/records/search'
import type { SortTab } from '@/components/browse/sorting'

/** Of what a search has found. */
export const resultTabs: SortTab<GoodsSearchQuery, 'category' | 'filter'>[] = [
  { text: '综合排序' },
  { text: '分类', opens: 'category', marked: true, shortened: [5, '…'] },
  { text: '销量', orders: [{ salesAsc: 'desc' }, { salesAsc: 'asc' }] },
  { text: '价格', orders: [{ priceAsc: 'desc' }, { priceAsc: 'asc' }] },
  { text: '筛选', opens: 'filter' },
]
