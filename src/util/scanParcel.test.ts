import { expect, test } from 'vitest'
import { isParcelCode } from './scanParcel'

test.each([
  ['PNO2406180001', true],
  ['https://example.com/p?code=ASPN24', true],
  ['aspn24', false],
  ['6901234567892', false],
])('"%s" is a parcel code: %s', (code, expected) => {
  expect(isParcelCode(code)).toBe(expected)
})
