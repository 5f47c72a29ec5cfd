/*
 * Checks the pure helpers behind the Kelbo pages: the conversion from yuan, the sign of a movement
 * and the order page it leads to.
 */
import { expect, test } from 'vitest'
import type { KelboLedgerEntry } from '@/api/records/member'
import { kelboFor, movedText, orderPageOf } from './kelbo'

// Halves go up: 0.35 × 10 = 3.5 gives 4, while 123.4 gives 123. A missing rate counts as 0.
test.each([
  ['2.5', 1, 3],
  ['12.34', 10, 123],
  ['0.35', 10, 4],
  ['', 10, 0],
  ['0', 10, 0],
  ['5', undefined, 0],
])('%s yuan at a rate of %s buy %i Kelbo', (amount, rate, count) => {
  expect(kelboFor(amount, rate)).toBe(count)
})

const movement = { kelboSource: '3', kelboNum: 5, createDate: '', updateDate: '' }

test.each<[getOrUse: unknown, text: string]>([
  ['1', '+5'],
  [1, '+5'],
  ['2', '-5'],
  ['0', '-5'],
  [undefined, '-5'],
])('a movement of the kind %s is written as %s', (getOrUse, text) => {
  expect(movedText({ ...movement, getOrUse } as KelboLedgerEntry)).toBe(text)
})

// With both ids, orderId wins. An orderInventedId alone is passed on under the name orderId.
test.each([
  [
    { orderId: 7, orderInventedId: 8 },
    { path: '/pages/module/order/orderDetails', query: { orderId: 7 } },
  ],
  [{ orderInventedId: 8 }, { path: '/pages/module/order/biiOrderDetails', query: { orderId: 8 } }],
  [{}, undefined],
])('a movement of %o leads to %o', (order, page) => {
  expect(orderPageOf({ ...movement, getOrUse: '1', ...order })).toEqual(page)
})
