/*
 * Checks sums, rounding and the written forms of prices, with values on which plain numbers go
 * wrong.
 */
import { expect, test } from 'vitest'
import { money, parseMoney, priceParts, total, wholePoints } from './money'

// Three thirds of 10 add up to a little less than 10, and only the rounding at the end gives
// 10.00. 1.005 is taken by its decimals, so it is an exact half and goes up.
test.each([
  [total([0.1, '0.2', null, undefined, '面议']), '0.30'],
  [total([money(19.9).times(3), money('0.35').times(10)]), '63.20'],
  [money(8.8).times(3).plus(money(10).times(2)), '46.40'],
  [total(Array.from({ length: 3 }, () => money(10).div(3))), '10.00'],
  [money(1.005), '1.01'],
  [1234567.895, '1234567.90'],
  [1e-7, '0.00'],
  ['', '0.00'],
])('%s is an amount of %s', (amount, text) => {
  expect(parseMoney(amount)).toBe(text)
})

test('points are whole, and none is lost', () => {
  // As plain numbers, 100 * 0.29 is slightly less than 29 and would be cut to 28.
  expect([money(100).times(0.29), 1.1, 0.99].map(wholePoints)).toEqual([29, 1, 0])
})

test.each([
  [25, '25|.00', '25|.00', '25|.00', '25|'],
  [12.5, '12|.5', '12|.50', '12|.50', '12|.5'],
  ['25.85', '25|.85', '25|.85', '25|.85', '25|.85'],
  [0.125, '0|.125', '0|.125', '0|.13', '0|.125'],
  ['12.', '12|.00', '12|.00', '12|.00', '12|'],
  [0, '0|.00', '0|.00', '0|.00', '0|'],
  [null, '--|', '--|', '--|', '--|'],
  ['', '--|', '--|', '--|', '--|'],
])(
  '%s is written with its decimals as they stand, filled up, rounded, and only if there are any',
  (price, ...written) => {
    // The order has to be that of the columns above.
    const forms = (['given', 'padded', 'rounded', 'plain'] as const).map(form =>
      priceParts(price, form).join('|'),
    )
    expect(forms).toEqual(written)
  },
)
