/*
 * Checks the rows that an order's pages show, by their labels and texts, without rendering
 * anything. One finished order and one shop's part serve as the base, and each case spreads its
 * own changes over copies of them. A row is expected or missing by its conditions, not by its
 * text: the base has no dates, yet the rows for dates still show.
 */
import { expect, test } from 'vitest'
import type { OrderDetail, OrderDetailShop } from '@/api/records/order'
import type { Fact } from '@/components/order/facts'
import {
  amountFacts,
  deliveryFacts,
  numberFacts,
  timeFacts,
  wholeAmountFacts,
  wholeTimeFacts,
} from './orderFacts'

/**
 * The state is a string here and a number in the cases below, and both forms have to match.
 */
const order = {
  buyerOrderStatus: '25',
  orderType: 1,
  orderInventedNo: 'DD1',
  buyerOrderAmount: 12.5,
  couponAmount: 2,
  fullDecrementAmount: 1,
  activityDiscountAmount: 1,
  useBeanAmount: 0,
  expressFee: 0,
} as OrderDetail
const shop = { orderNo: '1', sellerCouponAmount: 3, noteMessage: '', expressFee: 8 } as OrderDetailShop

const labels = (facts: Fact[]) => facts.map(({ label }) => label).join(' ')

test.each<[Partial<OrderDetail>, times: string, whole: string]>([
  [{ buyerOrderStatus: 5 }, '下单时间 支付方式', '订单编号 下单时间 支付方式 支付时间'],
  [
    { buyerOrderStatus: 15 },
    '交易快照 下单时间 支付方式 支付时间 发货时间',
    '订单编号 下单时间 支付方式 支付时间 发货时间',
  ],
  [
    {},
    '交易快照 下单时间 支付方式 支付时间 发货时间 完成时间',
    '订单编号 下单时间 支付方式 支付时间 发货时间 完成时间',
  ],
  [{ buyerOrderStatus: 20 }, '下单时间 支付方式 取消时间', '订单编号 下单时间 支付方式 支付时间 取消时间'],
])('an order with %o tells its times', (state, ...expected) => {
  const shown = { ...order, ...state }
  expect([timeFacts(shown), wholeTimeFacts(shown)].map(labels)).toEqual(expected)
})

test('amounts of nothing are left out', () => {
  const texts = (facts: Fact[]) => facts.map(({ label, text }) => `${label} ${text}`)
  // The 0 of useBeanAmount and of expressFee drops their rows.
  expect(texts(amountFacts(order))).toEqual(['商品总价 ￥12.5', '优惠券 -￥2', '满减活动 -￥1'])
  expect(texts(wholeAmountFacts(order))).toEqual(['商品总价 ￥12.5', '活动优惠 -￥1', '优惠券 -￥2'])
  // The fee of 8 shows only together with this way of sending.
  expect(texts(deliveryFacts({ ...shop, sendGoodsWay: '2' }, '快递'))).toEqual([
    '配送服务 快递',
    '配送费用 快递 ￥ 8',
  ])
  expect(labels(deliveryFacts({ ...shop, noteMessage: '放在门口' }, ''))).toBe('留言')
  expect(labels(numberFacts({ ...order, buyerOrderStatus: 5 }, { ...shop, sellerCouponAmount: 0 }))).toBe(
    '订单编号',
  )
})

test('a shop’s order tells where it comes from', () => {
  expect(labels(numberFacts({ ...order, buyerOrderStatus: 5 }, shop))).toBe('优惠券 订单编号')
  // The state is still '25', so the seller's coupon of 3, told only while unpaid, is no row here.
  const split: OrderDetail = {
    ...order,
    orderType: 3,
    isSeparate: 1,
    relationOrderId: 7,
    separateOriginalOrderId: 8,
  }
  expect(numberFacts(split, shop)).toMatchObject([
    { label: '订单编号' },
    { label: '原始订单号', opens: { query: { orderId: 7 } } },
    { label: '拆单原始编号', opens: { query: { orderId: 8 } } },
  ])
})
