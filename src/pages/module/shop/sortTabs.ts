/*
 * Describes as data how a shop's goods are sorted: a tab has either orders to go through or
 * something to open.
 */
import type { ShopGoodsQuery } from '@/api/records/shop'
import type { SortTab } from '@/components/browse/sorting'

export const goodsTabs: SortTab<ShopGoodsQuery, 'category'>[] = [
  { text: '综合', orders: [{ totalBrowseAsc: 'desc' }] },
  { text: '新品', orders: [{ createDateAsc: 'desc' }] },
  { text: '销量', orders: [{ salesAsc: 'desc' }] },
  { text: '价格', orders: [{ priceAsc: 'desc' }, { priceAsc: 'asc' }] },
  { text: '分类', opens: 'category', shortened: [4, '...'] },
]
