/*
 * Checks the sums, the listed facts and the Kelbo text for several orders paid at once. Each case
 * changes a few fields of one common offer, so its numbers can be followed from there.
 */
import { expect, test } from 'vitest'
import type { CouponDto } from '@/api/records/coupon'
import type { MergePaymentsPreferentialInfo } from '@/api/records/payment'
import { discountFacts, mergedKelboText, mergedTotal, noDiscounts, type Discounts } from './mergedDiscounts'

type Offer = MergePaymentsPreferentialInfo

/**
 * Without further discounts: 100 - 10 - 20 - 5 = 65 for the goods, and 73 with the freight of 8.
 */
const offer = {
  orderAmount: 100,
  useCouponAmount: 10,
  useFullReductionAmount: 5,
  useKelboDeductionAmount: 20,
  expressFee: 8,
  expressFeeShow: true,
  canDeduction: 1,
  deductionAmount: 0,
  deductionNum: 30,
} as Offer

const coupon = (faceValue: number) => ({ faceValue }) as CouponDto

// A coupon of 300 exceeds the 65 left for the goods: they fall to 0, not below, and the freight of
// 8 remains. Without an order amount there is no total at all, which differs from a total of 0.00.
test.each<[Partial<Offer>, Partial<Discounts>, string]>([
  [{}, {}, '73.00'],
  [{}, { coupon: coupon(30) }, '43.00'],
  [{}, { coupon: coupon(30), kelbo: 3, deductionAmount: 0.3 }, '42.70'],
  [{}, { coupon: coupon(300) }, '8.00'],
  [{ expressFee: 0 }, { coupon: coupon(300) }, '0.00'],
  [{ orderAmount: 0 }, {}, ''],
])('orders with %o and %o come to %s', (amounts, discounts, total) => {
  expect(mergedTotal({ ...offer, ...amounts }, { ...noDiscounts(), ...discounts })).toBe(total)
})

// The coupon row adds 10 and 30, the Kelbo row 20 and 0.1. The freight is hidden here, which
// leaves four rows.
test('what is taken off is told with what was taken off before', () => {
  const discounts = { kelbo: 1, deductionAmount: 0.1, coupon: coupon(30) }
  expect(discountFacts({ ...offer, expressFeeShow: false }, discounts).map(({ text }) => text)).toEqual([
    '￥100',
    '-￥40',
    '-￥5',
    '-￥20.1',
  ])
  expect(discountFacts({ orderAmount: 100 } as Offer, noDiscounts())).toHaveLength(1)
})

// A missing canDeduction doesn't forbid Kelbo, whereas a 0 does, as a string too.
test.each<[Partial<Offer>, number, string]>([
  [{}, 0, '当前订单可用Kelbo 30'],
  [{}, 12, '使用 12 Kelbo'],
  [{ canDeduction: undefined }, 0, '当前订单可用Kelbo 30'],
  [{ canDeduction: '0' }, 0, '当前不支持使用Kelbo'],
  [{ deductionNum: 0 }, 0, '当前不支持使用Kelbo'],
  [{ deductionNum: 0, deductionAmount: 1 }, 0, '当前账号无Kelbo'],
])('with %o and %i Kelbo in use the row says: %s', (kelbo, used, text) => {
  expect(mergedKelboText({ ...offer, ...kelbo }, used)).toBe(text)
})
