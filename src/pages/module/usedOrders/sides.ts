import type { Id, Reply } from '@/api'
import type { SecondhandLogistics } from '@/api/records/secondhandOrder'
import { $http } from '@/norvane-df/request'

/** Whether the user looks at an order as its buyer or as its seller. */
export type Side = 'bought' | 'sold'

interface SideOfOrder {
  /** What stands above the receiver's address. */
  addressTitle: string
  loadLogistics: (orderId: Id) => Promise<Reply<SecondhandLogistics>>
}

/** In what the two sides of an order differ, beside what they can do with it. */
export const sides: Record<Side, SideOfOrder> = {
  bought: {
    addressTitle: '收货信息',
    loadLogistics: id => $http('bought.getOrderLogisticsInfo', {}, {}, [id], '请求中...'),
  },
  sold: {
    addressTitle: '发货信息',
    loadLogistics: id => $http('getOrderLogisticsInfo', {}, {}, [id], '请求中...'),
  },
}
