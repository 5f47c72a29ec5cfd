/*
 * Checks which texts count as mobile numbers, and what mobileOf makes of typed ones.
 */
import { expect, test } from 'vitest'
import { isMobile, mobileOf } from './mobile'

test.each([
  ['13800000001', true],
  ['19912345678', true],
  ['12345678901', false],
  ['1380000000', false],
  ['138000000011', false],
  ['1380000000a', false],
  ['', false],
])('"%s" is a mobile number: %s', (text, answer) => {
  expect(isMobile(text)).toBe(answer)
})

// The 86 goes only right before a 1, so "86" alone stays, and nothing is cut to length.
test.each([
  ['138 0000 0001', '13800000001'],
  ['+86 138-0000-0001', '13800000001'],
  ['008613800000001', '13800000001'],
  ['138000000011', '138000000011'],
  ['86', '86'],
])('"%s" is taken as %s', (typed, number) => {
  expect(mobileOf(typed)).toBe(number)
})
