/*
 * Follows the ticks and folds of the order list through taps, on plain objects. The marks are
 * changed in place, so the steps within a test build on each other, while each test starts from
 * marks of its own.
 */
import { expect, test } from 'vitest'
import type { OrderInvented } from '@/api/records/order'
import { allTicked, amountOf, isAllTicked, noMarks, tickedOrders, tickOrder, tickWhole } from './orderMarks'

const whole = (no: string, parts: string[], more: Partial<OrderInvented> = {}) =>
  ({
    orderInventedNo: no,
    orderCounts: parts.length,
    inventedShopListDtos: parts.map(orderNo => ({ orderNo, realAmount: 0.1 })),
    ...more,
  }) as OrderInvented

const two = whole('A', ['a1', 'a2'])
const family = whole('F', ['f1'], { buyerFamilyFlag: true })

test('a folded big order shows all that is ticked with it', () => {
  // Starts folded, to show that ticking unfolds, and that unticking afterwards does not fold
  // again.
  const marks = { ...noMarks(), folded: new Set(['A']) }
  tickWhole(marks, two)
  // A string given to Set is split into characters, so this works only for numbers of one letter.
  expect(marks).toEqual({ wholes: new Set('A'), orders: new Set(['a1', 'a2']), folded: new Set() })
  expect(amountOf(tickedOrders(marks, [two])).toNumber()).toBe(0.2)
  tickWhole(marks, two)
  expect(marks).toEqual(noMarks())
})

test.each([
  ['follows', 'its parts', two, [false, true, false]],
  [
    'stays as it was beside',
    'parts that are not all listed',
    { ...two, orderCounts: 3 },
    [false, false, false],
  ],
])('a big order %s %s', (_, __, order, expected) => {
  const marks = noMarks()
  const [one, other] = order.inventedShopListDtos
  // With two of two listed, the second tap completes the big order and the third breaks it; with
  // orderCounts at 3 it is never touched.
  const seen = [one, other, one].map(part => {
    tickOrder(marks, order, part)
    return marks.wholes.has('A')
  })
  expect(seen).toEqual(expected)
})

test('what a family account has ordered is received by itself alone', () => {
  const list = [two, family]
  const marks = allTicked(list, '15')
  expect(tickedOrders(marks, list).map(({ orderNo }) => orderNo)).toEqual(['a1', 'a2'])
  expect([isAllTicked(marks, list, '15'), isAllTicked(marks, list, '5')]).toEqual([true, false])
  expect(marks.folded).toEqual(new Set('F'))
  expect(tickedOrders(allTicked(list, '5'), list)).toHaveLength(3)
})
