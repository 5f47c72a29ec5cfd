/*
 * Checks how sales are grouped by month, and how months and amounts are written, on plain values
 * without a page.
 */
import { expect, test } from 'vitest'
import { earned, earnedMonths, monthName } from './earnedMonths'

const sale = (orderId: number, finishTimeStrMonth: string, payAmountSumMonth: number) => ({
  orderId,
  finishTimeStrMonth,
  payAmountSumMonth,
})

test('a month whose sales come on two pages stays one, with the sum that came first', () => {
  // The later row of 2026-12 brings the sum 31, but the group keeps the 30 of its first row and
  // only takes in the order.
  const rows = [sale(1, '2026-12', 30), sale(2, '2026-11', 5), sale(3, '2026-12', 31)]
  expect(earnedMonths(rows)).toMatchObject([
    { finishTimeStrMonth: '2026-12', payAmountSumMonth: 30, dataSource: [{ orderId: 1 }, { orderId: 3 }] },
    { finishTimeStrMonth: '2026-11', payAmountSumMonth: 5, dataSource: [{ orderId: 2 }] },
  ])
})

test.each([
  ['2027-01', '01'],
  ['2026-12', '2026-12'],
])('in 2027 the month %s is called %s', (month, name) => {
  expect(monthName(month, 2027).name).toBe(name)
})

// 0 is treated like a missing amount, and 1234.565 is rounded up to 1234.57.
test.each([
  [undefined, '-'],
  [0, '-'],
  ['12.5', '12.50'],
  [1234.565, '1234.57'],
])('%s is written %s', (amount, text) => {
  expect(earned(amount, '-')).toBe(text)
})
