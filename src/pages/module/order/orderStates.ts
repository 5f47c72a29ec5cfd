import type { BuyerOrderStatus } from '@/api/records/order'

/** The tabs of the order list, by the states that they show. Other pages name a tab by its place. */
export const orderTabs = [
  { id: '', name: '全部' },
  { id: '5', name: '待付款' },
  { id: '10', name: '待发货' },
  { id: '15', name: '待收货' },
  { id: '25', name: '已完成' },
  { id: '20', name: '已取消' },
]

const titles: Record<string, string> = {
  5: '等待付款',
  10: '等待发货',
  15: '等待收货',
  20: '已取消',
  25: '已完成',
}

/** How the page of an order is called. */
export const titleOf = (status?: BuyerOrderStatus) => titles[String(status)] ?? '订单详情'
