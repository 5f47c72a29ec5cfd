/*
 * Checks how `priceParts` splits a price in three of its forms, and how `parseMoney` rounds to two
 * decimals.
 */
import { expect, test } from 'vitest'
import { parseMoney, priceParts } from './price'

// After the price come the forms given, padded and rounded: 0.125 keeps three decimals in the
// first two and becomes 0.13 in the last.
test.each([
  [25, '25|.00', '25|.00', '25|.00'],
  [12.5, '12|.5', '12|.50', '12|.50'],
  ['25.85', '25|.85', '25|.85', '25|.85'],
  [0.125, '0|.125', '0|.125', '0|.13'],
  ['12.', '12|.00', '12|.00', '12|.00'],
  [0, '0|.00', '0|.00', '0|.00'],
  [undefined, '--|', '0|.00', '0|.00'],
  [null, '--|', '0|.00', '0|.00'],
])('%s is split as it stands, filled up and rounded', (price, ...written) => {
  const forms = (['given', 'padded', 'rounded'] as const).map(form => priceParts(price, form).join('|'))
  expect(forms).toEqual(written)
})

// 1e-7 gives the text "1e-7e2", which is no number and so ends as 0.00, like 面议.
test.each([
  [1.005, '1.01'],
  ['8', '8.00'],
  [19.9 * 3, '59.70'],
  [1234567.895, '1234567.90'],
  [1e-7, '0.00'],
  ['', '0.00'],
  ['面议', '0.00'],
])('%s is an amount of %s', (price, text) => {
  expect(parseMoney(price)).toBe(text)
})
