/*
 * Checks which controls an order offers by running the control tables over sets of facts and
 * comparing the texts in the order shown. Each case starts from an ordinary order of one's own and
 * names just what differs, so a new condition in the tables may need a new usual value here.
 */
import { expect, test } from 'vitest'
import { OrderType, type ShopOrder } from '@/api/records/order'
import { SellerType } from '@/api/records/seller'
import { controlsOf } from '@/util/controls'
import {
  canContact,
  listControls,
  orderControls,
  wholeControls,
  type DetailControls,
  type DetailFacts,
  type OrderFacts,
} from './orderControls'

/**
 * Joins with spaces, so an expected string fixes the order of the controls as well, and '' means
 * that there are none.
 */
const texts = (controls: { text: string }[]) => controls.map(({ text }) => text).join(' ')

// The status comes once as the string '10' and otherwise as a number, since codes have to match in
// both forms.
test.each<[Partial<ShopOrder & OrderFacts>, string]>([
  [{ buyerOrderStatus: '10' }, '申请退款 提醒发货'],
  [{ buyerOrderStatus: 10, orderType: 2 }, '提醒发货'],
  [{ buyerOrderStatus: 15 }, '申请退款 确认收货'],
  [{ buyerOrderStatus: 15, isApplyRefundButton: false, isFamily: true }, ''],
  [{ buyerOrderStatus: 25 }, '删除订单 申请售后 再次购买'],
  [{ buyerOrderStatus: 25, isFamily: true }, '删除订单 再次购买'],
  [{ buyerOrderStatus: 25, isApplyAftersalesOrder: 1 }, '删除订单 再次购买'],
])('in the list an order with %o offers: %s', (facts, expected) => {
  const usual = { orderType: '1', isFamily: false, isApplyRefundButton: true, isApplyAftersalesOrder: 0 }
  expect(texts(controlsOf(listControls, { ...usual, ...facts } as ShopOrder & OrderFacts))).toBe(expected)
})

/**
 * What sets a case apart is spread over the usual facts, and several can be combined.
 */
type Facts = Partial<DetailFacts>
const factory = { sellerType: SellerType.factory }
const family = { isFamily: true }
const derived = { orderType: OrderType.repair }

// The three strings after the facts are the controls of a part, of a line and of the bar, in that
// order.
test.each<[string, DetailControls, Facts, part: string, line: string, bar: string]>([
  ['an order', orderControls, { buyerOrderStatus: 10 }, '申请退款', '', '提醒发货'],
  ['an order', orderControls, { buyerOrderStatus: 15 }, '申请退款 确认收货', '', '确认收货'],
  [
    'an order',
    orderControls,
    { buyerOrderStatus: 15, ...factory },
    '申请退款 确认收货',
    '',
    '查看物流 确认收货',
  ],
  ['an order', orderControls, { buyerOrderStatus: 15, ...factory, ...family }, '申请退款', '', ''],
  ['an order', orderControls, { buyerOrderStatus: 15, ...derived }, '确认收货', '', '确认收货'],
  [
    'an order',
    orderControls,
    { buyerOrderStatus: 25 },
    '',
    '申请售后 加进货单',
    '删除订单 申请售后 再次购买',
  ],
  ['an order', orderControls, { buyerOrderStatus: 25, ...family }, '', '加进货单', '删除订单 再次购买'],
  ['an order', orderControls, { buyerOrderStatus: 25, ...derived }, '', '加进货单', '删除订单 再次购买'],
  ['a big order', wholeControls, { buyerOrderStatus: 10 }, '申请退款', '', '提醒发货'],
  ['a big order', wholeControls, { buyerOrderStatus: 15, ...factory }, '确认收货', '', '确认收货'],
  ['a big order', wholeControls, { buyerOrderStatus: 25 }, '', '申请售后 加进货单', '申请售后 再次购买'],
  ['a big order', wholeControls, { buyerOrderStatus: 25, ...derived }, '', '加进货单', '再次购买'],
])('the page of %s (%#) offers %o what it should', (_, { part, line, bar }, facts, ...expected) => {
  const order = { orderType: 1, sellerType: 0, isFamily: false, ...facts } as DetailFacts
  // The line conditions also look at `isGift`, which the order's facts don't have.
  const goods = { ...order, isGift: 0 } as never
  expect([controlsOf(part, order), controlsOf(line, goods), controlsOf(bar, order)].map(texts)).toEqual(
    expected,
  )
})

test('nobody complains of a gift, and family accounts write to their sellers themselves', () => {
  const gift = { buyerOrderStatus: 25, orderType: 1, isGift: '1' } as never
  expect(texts(controlsOf(orderControls.line, gift))).toBe('加进货单')
  const contact = (facts: Facts) => canContact({ sellerType: '2', ...facts } as DetailFacts)
  // One's own order from a factory allows contact whatever its status; a family's shipped one
  // doesn't, nor does another type of seller.
  expect([
    contact({ buyerOrderStatus: 30 as never }),
    contact({ buyerOrderStatus: 15, ...family }),
    contact({ sellerType: 1 }),
  ]).toEqual([true, false, false])
})
