/*
 * Checks the quantities that a buyer can choose, step to or type, given the pack size, the least
 * and the most. Stepping and typing are tested apart, as they treat odd quantities differently.
 */
import { expect, test } from 'vitest'
import { fitQuantity, quantityChoices, quantityProblem, stepQuantity } from './quantities'

/**
 * With a `least` of 0 the buyer may also take nothing.
 */
const rule = (pack: number, most: number, least = 0) => ({ pack, least, most })

test.each([
  [rule(5, 23), [0, 5, 10, 15, 20]],
  [rule(10, 8), [0]],
  [rule(20, 60, 20), [20, 40, 60]],
])('%o offers %o', (given, choices) => {
  expect(quantityChoices(given)).toEqual(choices)
})

// The 201 choices are zero and 200 packs of 10.
test('of a large stock two hundred packs are offered, and more can be had', () => {
  const large = rule(10, 5000)
  expect([quantityChoices(large).length, quantityChoices(large).at(-1)]).toEqual([201, 2000])
  expect(stepQuantity(2000, 1, large)).toBe(2010)
})

// From 30 with packs of 20, a step leads to the next multiple, 40 or 20. Where no multiple lies
// that way within the limits, the quantity stays.
test.each([
  ['up', 0, 1, rule(5, 23), 5],
  ['up to the last whole pack', 20, 1, rule(5, 23), 20],
  ['down', 10, -1, rule(5, 23), 5],
  ['down to nothing', 5, -1, rule(5, 23), 0],
  ['down to one pack', 5, -1, rule(5, Infinity, 5), 5],
  ['up without an end', 5000, 1, rule(5, Infinity, 5), 5005],
  ['up from a quantity that the pack no longer fits', 30, 1, rule(20, 100, 20), 40],
  ['down from one', 30, -1, rule(20, 100, 20), 20],
  ['nowhere from less than the pack has become', 24, -1, rule(60, 600, 60), 24],
  ['nowhere from more than there is', 200, 1, rule(20, 70), 200],
  ['down to what is left of the stock', 200, -1, rule(20, 70), 60],
] as const)('a step goes %s', (_, count, direction, given, next) => {
  expect(stepQuantity(count, direction, given)).toBe(next)
})

// Typed quantities go up to a whole pack, 41 to 60, but not beyond the 23 packs that fit into 465,
// which make 460.
test.each([
  [40, 40, ''],
  [0, 0, ''],
  [41, 60, '按20的倍数订购'],
  [500, 460, '超出最高购买数量'],
])('whoever wants %i gets %i', (wanted, count, problem) => {
  const given = rule(20, 465)
  expect([fitQuantity(wanted, given), quantityProblem(wanted, given)]).toEqual([count, problem])
})

test('where one pack is the least, nobody gets less', () => {
  const given = rule(20, 465, 20)
  expect([fitQuantity(3, given), quantityProblem(3, given)]).toEqual([20, '20起订'])
})
