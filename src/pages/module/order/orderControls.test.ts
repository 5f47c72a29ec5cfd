import { expect, test } from 'vitest'
import type { ShopOrder } from '@/api/records/order'
import { controlsOf, listControls, type OrderFacts } from './orderControls'

type ListFacts = Partial<ShopOrder & OrderFacts>

test.each<[ListFacts, string]>([
  [{ buyerOrderStatus: '5' }, '取消订单 加进货单 立即付款'],
  [{ buyerOrderStatus: 10 }, '申请退款 提醒发货'],
  [{ buyerOrderStatus: 10, orderType: 2 }, '提醒发货'],
  [{ buyerOrderStatus: 15 }, '申请退款 确认收货'],
  [{ buyerOrderStatus: 15, isApplyRefundButton: false, isFamily: true }, ''],
  [{ buyerOrderStatus: 20 }, '删除订单 再次购买'],
  [{ buyerOrderStatus: 25 }, '删除订单 申请售后 再次购买'],
  [{ buyerOrderStatus: 25, isFamily: true }, '删除订单 再次购买'],
  [{ buyerOrderStatus: 25, isApplyAftersalesOrder: 1 }, '删除订单 再次购买'],
  [{ buyerOrderStatus: 30 }, ''],
])('in the list an order with %o offers: %s', (facts, texts) => {
  const order = {
    orderType: '1',
    isFamily: false,
    isApplyRefundButton: true,
    isApplyAftersalesOrder: 0,
    ...facts,
  } as ShopOrder & OrderFacts
  expect(
    controlsOf(listControls, order)
      .map(({ text }) => text)
      .join(' '),
  ).toBe(texts)
})
