/*
 * Checks the arithmetic of orders in cents: prices per unit, reductions, the spreading of a
 * discount over shops, the sums of a whole order and the freight. Each table row is a case with
 * its expected result, and most rows sit on an edge, such as one cent too few or nothing left to
 * take off.
 */
import { expect, test } from 'vitest'
import { spread } from './cents'
import { freightOf } from './freight'
import { reachedTier, splitByPrice, sumUp } from './sums'

test.each([
  ['the regular price', { count: 3, regularPrice: 1010 }, ['3 × 1010']],
  ['the member price', { count: 3, regularPrice: 1000, memberPrice: 900 }, ['3 × 900']],
  ['the activity price', { count: 3, regularPrice: 1000, offer: { price: 880, units: 3 } }, ['3 × 880']],
  ['it for as many as there are', { count: 5, regularPrice: 1000, offer: { price: 880, units: 3 } }, ['3 × 880', '2 × 1000']], // prettier-ignore
  ['none when all are gone', { count: 5, regularPrice: 1000, offer: { price: 880, units: 0 } }, ['5 × 1000']],
  [
    'it before the member price',
    { count: 1, regularPrice: 9, memberPrice: 8, offer: { price: 7, units: 1 } },
    ['1 × 7'],
  ],
])('a buyer pays %s', (_, line, parts) => {
  expect(splitByPrice(line).map(({ count, price }) => `${count} × ${price}`)).toEqual(parts)
})

// The amounts are cents, the tiers yuan: 9999 is one cent short of the first tier, and 50000
// reaches both.
test.each([
  [9999, 0],
  [10000, 10],
  [50000, 30],
])('the highest amount that is reached counts: %i is reduced by %i', (amount, reduction) => {
  // Tiers must ascend, since reachedTier takes the last one that is reached.
  const tiers = [
    { fullAmount: 100, subtractAmount: 10 },
    { fullAmount: 200, subtractAmount: 30 },
  ]
  expect(reachedTier({ tiers }, amount)?.subtractAmount ?? 0).toBe(reduction)
})

// Shares add up to the amount exactly, unless all weights are zero. The first row matches a
// running total rounded to 33, 67 and 100.
test.each([
  [100, [1, 1, 1], [33, 34, 33]],
  [1, [5, 5], [1, 0]],
  [7, [0, 0], [0, 0]],
  [999, [1000, 1], [998, 1]],
])('%i spread over %j', (amount, weights, shares) => {
  expect(spread(amount, weights)).toEqual(shares)
})

const part = { goods: 10000, reduction: 0, shopCoupon: 0, freight: 0 }

// In the last row the coupon's cent goes to the first shop. Kelbo is spread over what is left, 0
// and 1, so its cent falls to the second; by subtotals it would push the first below zero.
test.each([
  ['nothing off', [part], {}, 10000],
  ['all kinds of discounts', [{ ...part, reduction: 500, shopCoupon: 1000, freight: 800 }], { platformCoupon: 3000, kelbo: 2000 }, 4300], // prettier-ignore
  ['more off than there is, but not off the freight', [{ ...part, freight: 800 }], { platformCoupon: 20000, kelbo: 500 }, 800], // prettier-ignore
  ['a shop that gives all away', [{ ...part, shopCoupon: 20000 }, part], { kelbo: 1 }, 9999],
  [
    'cents that do not divide',
    [
      { ...part, goods: 1 },
      { ...part, goods: 1 },
    ],
    { platformCoupon: 1, kelbo: 1 },
    0,
  ],
])('an order with %s', (_, parts, deductions, payable) => {
  const sums = sumUp(parts, deductions)
  expect(sums.payable).toBe(payable)
  // sumUp adds payable up from the shops. Reaching it from the totals as well shows that no cent
  // was lost in spreading.
  expect(sums.payable).toBe(sums.amount - sums.platformCoupon - sums.kelbo + sums.freight)
  for (const shop of sums.shops) expect(shop.payable).toBeGreaterThanOrEqual(shop.freight)
})

// A weight of 3.2 counts as four kilograms: the first at the base fee, three at the further rate.
test.each([
  ['nothing to carry', 0, 330000, 0],
  ['up to a kilogram', 0.4, 330000, 600],
  ['each further one begun', 3.2, 330000, 600 + 3 * 120],
  ['from afar', 3.2, 130000, 1000 + 3 * 300],
])('freight for %s', (_, weight, provinceId, fee) => {
  expect(freightOf(weight, provinceId)).toBe(fee)
})
