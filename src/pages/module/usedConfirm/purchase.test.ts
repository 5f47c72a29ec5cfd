/*
 * Checks that totals keep two decimals and carry no binary rounding: 0.1 plus 0.2 gives 0.30.
 */
import { expect, test } from 'vitest'
import type { SecondhandAddress } from '@/api/records/address'
import { orderFormOf, totalOf } from './purchase'

const goods = { goodsId: 7, stock: 9, salePrice: 19.9 }

test.each([
  [{}, 3, '59.70'],
  [{ freightPaymentPrice: '8' }, 1, '27.90'],
  [{ salePrice: '0.1', freightPaymentPrice: 0.2 }, 1, '0.30'],
  [{ freightPaymentPrice: 8 }, 0, '8.00'],
])('%o, %i pieces: %s', (change, count, total) => {
  expect(totalOf({ ...goods, ...change }, count)).toBe(total)
})

test('an order carries its sum as a short number', () => {
  const form = orderFormOf(goods, 3, { id: 5 } as SecondhandAddress)
  // The text 59.70 becomes the number 59.7; the check on JSON also sees that no quotes are left.
  expect(JSON.stringify(form)).toContain('"orderRealAmount":59.7,"receivingAddressId":5')
})
