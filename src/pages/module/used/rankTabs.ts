/*
 * Describes as data how the second-hand market is sorted and narrowed down; 综合 and 区域 open a
 * choice instead of setting an order themselves.
 */
import type { SecondhandSortFilter } from '@/api/records/secondhandMarket'
import type { SortTab } from '@/components/browse/sorting'

type Order = NonNullable<SecondhandSortFilter['syntheticSort']>

/**
 * 价格 has a third, empty order after asc and desc, which names no `priceSort`.
 */
export const rankTabs: SortTab<SecondhandSortFilter, 'synthesis' | 'area'>[] = [
  { text: '综合', opens: 'synthesis', marked: true },
  { text: '价格', orders: [{ priceSort: 'asc' }, { priceSort: 'desc' }, {}] },
  { text: '新降价', orders: [{ reducePriceFlag: 1 }] },
  { text: '新发布', orders: [{ newFlag: 1 }] },
  { text: '区域', opens: 'area' },
]

/** What stands behind "综合". */
export const generalOrders: { id: Order; name: string }[] = [
  { id: 'default', name: '综合' },
  { id: 'newUpdate', name: '最近更新' },
  { id: 'nearest', name: '离我最近' },
]
