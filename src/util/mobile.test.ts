import { expect, test } from 'vitest'
import { isMobile } from './mobile'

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
