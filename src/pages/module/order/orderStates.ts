import type { CodeOf } from '@/api/codes'
import { BuyerOrderStatus } from '@/api/records/order'

/** What the order list is narrowed down to: a state, or nothing. */
export type ListedStatus = CodeOf<BuyerOrderStatus> | ''

/** The tabs of the order list, by the states that they show. Other pages name a tab by its place. */
export const orderTabs: { id: ListedStatus; name: string }[] = [
  { id: '', name: '全部' },
  { id: `${BuyerOrderStatus.unpaid}`, name: '待付款' },
  { id: `${BuyerOrderStatus.paid}`, name: '待发货' },
  { id: `${BuyerOrderStatus.shipped}`, name: '待收货' },
  { id: `${BuyerOrderStatus.completed}`, name: '已完成' },
  { id: `${BuyerOrderStatus.cancelled}`, name: '已取消' },
]

const titles = {
  [BuyerOrderStatus.unpaid]: '等待付款',
  [BuyerOrderStatus.paid]: '等待发货',
  [BuyerOrderStatus.shipped]: '等待收货',
  [BuyerOrderStatus.cancelled]: '已取消',
  [BuyerOrderStatus.completed]: '已完成',
}

/** How the page of an order is called. */
export const titleOf = (status?: CodeOf<BuyerOrderStatus>) => (status && titles[status]) ?? '订单详情'
