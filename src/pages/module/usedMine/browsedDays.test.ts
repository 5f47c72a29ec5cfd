/*
 * Keys made of digits alone leave JSON.parse in rising order and must be turned round; dashed days
 * stay as sent.
 */
import { expect, test } from 'vitest'
import { browsedDays } from './browsedDays'

test.each([
  ['{"20260103":[],"20260102":[]}', ['20260103', '20260102']],
  ['{"2026-01-03":[],"2026-01-02":[]}', ['2026-01-03', '2026-01-02']],
  ['null', []],
])('the days of %s keep their order', (reply, days) => {
  expect(browsedDays(JSON.parse(reply)).map(([day]) => day)).toEqual(days)
})
