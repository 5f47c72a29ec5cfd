/*
 * Checks the facts an order page tells, using one order that is put into different states or given
 * different amounts. The order holds only the fields these helpers need, hence the casts.
 */
import { expect, test } from 'vitest'
import type { SecondhandOrder } from '@/api/records/secondhandOrder'
import { amountFacts, copiedAddress, otherFacts, parcelOf } from './orderFacts'

const order = {
  id: 7,
  orderNo: 'ES7',
  receiveName: '王建国',
  receiveMobile: '13800000001',
  buyerAddressProvinceName: '浙江省',
  buyerAddressCityName: '金华市',
  buyerAddressCountyName: '永康市',
  buyerAddressStreetName: '芝英镇',
  buyerAddress: '灵溪路8号',
} as SecondhandOrder
const inState = (orderStatus: string) => ({ ...order, orderStatus }) as SecondhandOrder

// Each state adds its own facts to the three that are told throughout. The address can be copied
// until the goods is sent, and also while refunding, but not once the order is canceled.
test.each([
  ['wait_pay', true, ''],
  ['wait_delivery', true, '付款时间'],
  ['wait_sign', false, '付款时间 发货时间 邮寄信息'],
  ['finished', false, '付款时间 发货时间 邮寄信息 签收时间'],
  ['canceled', false, '关闭时间'],
  ['refunding', true, '付款时间'],
])('of an order in %s the address can be copied: %s, and more is told: %s', (status, copies, more) => {
  expect(Boolean(copiedAddress(inState(status)))).toBe(copies)
  const labels = otherFacts(inState(status), () => {}).map(({ label }) => label)
  // An unpaid order has nothing more to tell, so trim removes the blank left at the end.
  expect(labels.join(' ')).toBe(`买家昵称 订单编号 下单时间 ${more}`.trim())
})

test('the address is copied as it is written on a parcel', () => {
  // The blank after the street is part of the copied text.
  expect(copiedAddress(inState('wait_delivery'))).toBe(
    '收货人：王建国\n手机号码：13800000001\n所在地区：浙江省金华市永康市芝英镇 \n详细地址：灵溪路8号',
  )
})

// A freight of 0 is a real amount and shows as such; only a missing one becomes dashes.
test.each([
  [0, '￥0.00'],
  [null, '--'],
])('amounts have two decimals, and a freight of %j shows as "%s"', (freightPaymentPrice, shown) => {
  const amounts = { ...order, orderAmount: '19.9', freightPaymentPrice }
  expect(amountFacts(amounts).map(({ text }) => text)).toEqual(['￥19.90', shown])
})

// The way comes out as a number even if it was a string, and the unknown 9 falls back to 2.
test.each([
  [1, 1, '物流'],
  ['1', 1, '物流'],
  [2, 2, '快递'],
  [9, 2, '快递'],
])('a parcel sent by way %j shows as sent by way %j, "%s"', (sendGoodsWay, shown, way) => {
  const sent = { sendGoodsWay: sendGoodsWay as 1, logisticsCompanyNo: 'SF1', logisticsCompany: '顺丰' }
  // What the parcel lacks is filled in: the company's number as an empty string, the missing
  // pictures as an empty list.
  expect(parcelOf(7, { ...sent, logisticsGoodsImgUrls: ['/1.png'] })).toMatchObject({
    sendGoodsWay: shown,
    way,
    logisticsCompanyMobile: '',
    cmnAnnexLogisticsUrlList: [],
    cmnAnnexLogisticsGoodsUrlList: ['/1.png'],
  })
})
