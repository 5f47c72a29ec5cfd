/*
 * Describes the filter of the order list: one group of times, followed by groups of plain text. A
 * time is either picked from the ready choices, which fill orderDateType, or given as a start and
 * an end.
 */
import { OrderDateType, type OrderListQuery } from '@/api/records/order'
import { textFilter, textGroup } from '@/components/browse/filters'

/**
 * The ids are turned into strings, and the list keeps this order.
 */
const recently = [
  { id: `${OrderDateType.threeDays}`, name: '近3天' },
  { id: `${OrderDateType.week}`, name: '近7天' },
  { id: `${OrderDateType.thirtyDays}`, name: '近30天' },
  { id: `${OrderDateType.threeMonths}`, name: '近三个月' },
  { id: `${OrderDateType.halfYear}`, name: '近半年' },
  { id: `${OrderDateType.year}`, name: '近一年' },
]

/** What the order list can be narrowed down by, beside its states and words. */
export const orderFilter = textFilter<Exclude<keyof OrderListQuery, 'buyerOrderStatus' | 'queryKeyWords'>>([
  {
    label: '时间',
    choices: { field: 'orderDateType', taps: 'keeps', options: recently },
    dates: ['createTimeStart', 'createTimeEnd'],
  },
  textGroup('商品名称', 'goodsTitle'),
  textGroup('货号', 'goodsSpuCode', '商品货号'),
  textGroup('订单编号', 'orderNo'),
  textGroup('大订单号', 'orderInventedNo'),
])
