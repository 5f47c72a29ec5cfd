/*
 * Checks what the wheels offer and where they settle, against a fixed latest date, so that only
 * the reading of dates depends on today.
 */
import { expect, test } from 'vitest'
import { partsOf, settle, wheelsAt, type DateParts } from './dateWheels'

const latest: DateParts = [2025, 5, 10]

test.each<[string, DateParts, months: number, days: number]>([
  ['an earlier year', [2024, 12, 1], 12, 31],
  ['February of a leap year', [2024, 2, 1], 12, 29],
  ['February of another year', [2023, 2, 1], 12, 28],
  ['an earlier month of the latest year', [2025, 4, 1], 5, 30],
  ['the latest month', [2025, 5, 1], 5, 10],
])('in %s', (_, date, months, days) => {
  // The years are the same whatever the date; only months and days shrink near the latest one.
  const [years, ...rest] = wheelsAt(date, latest)
  expect([years[0], years.at(-1)]).toEqual([1990, 2025])
  expect(rest.map(wheel => wheel.length)).toEqual([months, days])
})

// Year, month and day settle in that order: in 2025 month 12 becomes 5, and only then is day 31
// cut to 10. A year before 1990 also goes to the last entry, 2025, not to the nearest.
test.each<[string, DateParts, DateParts]>([
  ['from December to the latest year', [2025, 12, 31], [2025, 5, 10]],
  ['from a leap day to another year', [2023, 2, 29], [2023, 2, 28]],
  ['a date in the range', [1990, 1, 1], [1990, 1, 1]],
  ['a date before the first year', [1985, 3, 20], [2025, 3, 20]],
  ['a date after the latest', [2031, 1, 4], [2025, 1, 4]],
])('settles %s', (_, date, settled) => {
  expect(settle(date, latest)).toEqual(settled)
})

test('reads every form of a date, and takes today for none', () => {
  expect(partsOf('2024-02-29')).toEqual([2024, 2, 29])
  expect(partsOf('2024-07')).toEqual([2024, 7, 1])
  expect(partsOf(new Date(2020, 0, 5).getTime())).toEqual([2020, 1, 5])
  // Both fall back to today, so they are compared with each other.
  expect(partsOf('nonsense')).toEqual(partsOf(''))
})
