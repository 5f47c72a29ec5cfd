import type { SecondhandOrder } from '@/api/records/secondhandOrder'

/** Whether the user looks at an order as its buyer or as its seller. */
export type Side = 'bought' | 'sold'

/** In what the two sides of an order differ, beside what they can do with it. */
export const sides = {
  bought: {
    calls: {
      list: 'bought.getSecBuyOrderList',
      detail: 'bought.getSecOrderDetailInfo',
      logistics: 'bought.getOrderLogisticsInfo',
      close: 'bought.closeOrder',
      remove: 'bought.delOrder',
    },
    /** Tells the list that an order has changed. */
    changed: 'updateBoughtListItem',
    details: '/pages/module/usedBought/details',
    /** What stands above the receiver's address. */
    addressTitle: '收货信息',
    /** With whom the user trades. */
    partner: ({ sellerName, sellerAvatarUrl, sellerMobile }: SecondhandOrder) => ({
      role: '卖家',
      name: sellerName,
      avatar: sellerAvatarUrl,
      mobile: sellerMobile,
    }),
  },
  sold: {
    calls: {
      list: 'getSecSalesOrderList',
      detail: 'getOrderDetail',
      logistics: 'getOrderLogisticsInfo',
      close: 'closeOrder',
      remove: 'delOrder',
    },
    changed: 'updateSoldListItem',
    details: '/pages/module/usedSold/details',
    addressTitle: '发货信息',
    partner: ({ buyerName, buyerAvatarUrl, buyerMobile }: SecondhandOrder) => ({
      role: '买家',
      name: buyerName,
      avatar: buyerAvatarUrl,
      mobile: buyerMobile,
    }),
  },
} as const
