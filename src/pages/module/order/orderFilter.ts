import type { OrderListQuery } from '@/api/records/order'
import { textFilter, textGroup } from '@/components/browse/filters'

const recently = ['近3天', '近7天', '近30天', '近三个月', '近半年', '近一年'].map((name, index) => ({
  id: String(index + 3),
  name,
}))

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
