/*
 * Checks how an amount grows key by key and how the finished text is read.
 */
import { expect, test } from 'vitest'
import { amountIn, withKey } from './typing'

test.each([
  ['1.507', '1.50', '最高两位小数'],
  ['1.5.', '1.5', undefined],
  ['005', '005', undefined],
  ['.5', '.5', undefined],
])('the keys %s give %s', (keys, text, problem) => {
  // Only the last result counts: "1.507" reaches "1.50", and the 7 is refused.
  let typed: ReturnType<typeof withKey> = { text: '' }
  for (const key of keys) typed = withKey(typed.text, key)
  expect(typed).toEqual(problem ? { text, problem } : { text })
})

test.each([
  ['007', '7'],
  ['12.50', '12.5'],
  ['3.', '3'],
  ['0.00', '0'],
  ['.', ''],
  ['', ''],
])('"%s" is read as "%s"', (text, amount) => {
  expect(amountIn(text)).toBe(amount)
})
