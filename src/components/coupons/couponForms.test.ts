import { expect, test } from 'vitest'
import type { CouponDto } from '@/api/records/coupon'
import { couponForms, type CouponForm, type CouponTexts } from './couponForms'

const coupon: CouponDto = {
  id: 1,
  couponNo: 'A1',
  couponName: '满100减5',
  couponType: 1,
  couponTag: '全场通用',
  faceValue: 5,
  couponRequirement: 100,
  validityPeriodBegin: '2024-03-01 00:00:00',
  validityPeriodEnd: '2024-03-31 23:59:59',
  activityRule: '限用一张',
  getFlag: 0,
}
const number = '券编号：A1'
const rule = '使用规则：限用一张'
const ofShop = { couponType: 5, sellerCouponDescription: '鼎盛' }
const ofNobody = { couponType: 5, sellerCouponDescription: undefined }

const cases: [form: CouponForm, change: Partial<CouponDto>, texts: Partial<CouponTexts>][] = [
  ['offered', {}, { title: '限用一张', period: '2024.03.01-2024.03.31', requirement: '满 ¥ 100可用' }],
  ['live', { validityPeriodEnd: '' }, { sign: '￥', period: '' }],
  ['unused', ofNobody, { action: { text: '立即使用' }, details: [rule, '店铺：', number] }],
  ['used', {}, { faded: true, requirement: '满100可用', action: { text: '已使用', done: true, idle: true } }],
  [
    'goods',
    ofShop,
    { title: '满100减5', details: [rule, number], action: { text: '立即领取' }, faded: false },
  ],
  ['goods', { getFlag: 1 }, { action: { text: '已领取', done: true, idle: true }, faded: true }],
  ['goods', { getFlag: 2 as never }, { action: undefined, faded: true }],
  ['centre', ofNobody, { details: [rule, number], action: { text: '立即领取' } }],
  ['centre', { ...ofShop, getFlag: 1 }, { details: [rule, '店铺：鼎盛', number] }],
  [
    'centre',
    { getFlag: 1, couponRequirement: '' },
    { action: { text: '已领取', done: true }, requirement: '' },
  ],
  ['checkout', ofShop, { more: '详细信息', details: [rule, number], sign: '¥' }],
  ['newBuyer', { goodsRange: 1 }, { details: ['全场通用：全场通用，可直接在支付时使用 ', number] }],
  ['newBuyer', { ifGet: 1 }, { action: { text: '已领取', done: true } }],
]

test.for(cases)('a coupon %s with %o', ([form, change, texts]) => {
  expect(couponForms[form]({ ...coupon, ...change })).toMatchObject(texts)
})
