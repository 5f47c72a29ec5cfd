/*
 * Checks how times and dictionary codes turn into text, including input that yields an empty text
 * or comes back unchanged.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, test } from 'vitest'
import { dictFilter, formatDateTime } from '.'
import { useDictStore } from '../store'

test.each([
  ['2026-05-01 08:05:09', '2026-05-01 08:05:09'],
  ['2026/5/1 8:05', '2026-05-01 08:05:00'],
  ['2026-05-01', '2026-05-01 00:00:00'],
  [new Date(2026, 4, 1, 8).getTime(), '2026-05-01 08:00:00'],
  ['下周一', ''],
  [null, ''],
])('%s is shown as "%s"', (value, text) => {
  expect(formatDateTime(value)).toBe(text)
})

test.each(['2026-05-01T00:30:00Z', '2026-05-01T08:30:00.000+0800', '2026-05-01 08:30:00+08:00'])(
  '%s, a time with its zone, is shown as the local time',
  value => {
    // The three texts name one instant, 00:30 UTC being 08:30 at +08:00. Formatting the expected
    // value as well keeps the test independent of the machine's zone.
    expect(formatDateTime(value)).toBe(formatDateTime(Date.UTC(2026, 4, 1, 0, 30)))
  },
)

test('without dictionaries a code stays as it is', () => {
  setActivePinia(createPinia())
  useDictStore().SET_DICT_DATA(null)
  expect(dictFilter('1', 'order_status')).toBe('1')
})
