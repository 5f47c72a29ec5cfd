/*
 * Lists the tabs above three kinds of goods lists as plain data. Repeated taps on a tab step
 * through its orders and wrap around at the end, so the sequence in an array is the sequence the
 * buyer gets. The first tab in each list has no orders and stands for the unsorted list.
 */
import type { PickedGoodsQuery } from '@/api/records/campaign'
import type { MarketGoodsQuery, StreetGoodsQuery } from '@/api/records/market'
import type { SortTab } from '@/components/browse/sorting'

/**
 * The empty third order lets a further tap take the sorting away; the other two lists go straight
 * back to their first order.
 */
export const marketTabs: SortTab<MarketGoodsQuery, 'filter'>[] = [
  { text: '综合推荐' },
  { text: '销量', orders: [{ saleOrder: 'asc' }, { saleOrder: 'desc' }, {}] },
  { text: '价格', orders: [{ priceOrder: 'asc' }, { priceOrder: 'desc' }, {}] },
  { text: '筛选', opens: 'filter', marked: true, unsorts: true },
]

/**
 * 分类 lacks unsorts, so choosing a category keeps the order.
 */
export const streetTabs: SortTab<StreetGoodsQuery, 'category'>[] = [
  { text: '综合排序' },
  { text: '销量', orders: [{ saleOrder: 'asc' }, { saleOrder: 'desc' }] },
  { text: '价格', orders: [{ priceOrder: 'asc' }, { priceOrder: 'desc' }] },
  { text: '分类', opens: 'category' },
]

/** Of goods that the market itself recommends. */
export const pickedTabs: SortTab<PickedGoodsQuery, 'filter'>[] = [
  { text: '综合推荐' },
  { text: '销量', orders: [{ salesAsc: 'desc' }, { salesAsc: 'asc' }] },
  { text: '价格', orders: [{ priceAsc: 'desc' }, { priceAsc: 'asc' }] },
  { text: '筛选', opens: 'filter', marked: true, unsorts: true },
]
