import dayjs from 'dayjs'
import { twoDigits } from '@/util/timeParts'

export type DateParts = [year: number, month: number, day: number]

const firstYear = 1990

/** The parts of a date in any form that can be read, of today when there is none. */
export function partsOf(date?: string | number): DateParts {
  const given = dayjs(date || undefined)
  const day = given.isValid() ? given : dayjs()
  return [day.year(), day.month() + 1, day.date()]
}

export const dateText = ([year, month, day]: DateParts) =>
  dayjs(new Date(year, month - 1, day)).format('YYYY-MM-DD')

/** "08:05" */
export const timeText = (parts: number[]) => parts.map(twoDigits).join(':')

/** The hour and the minute of a moment, now when there is none. */
export const clockOf = (moment?: string | number): number[] => {
  const given = dayjs(moment || undefined)
  return [given.hour(), given.minute()]
}

/** What the wheels offer while they stand on a date: nothing after the latest one. */
export function wheelsAt([year, month]: DateParts, [lastYear, lastMonth, lastDay]: DateParts): number[][] {
  const inLastYear = year >= lastYear
  const daysInMonth = new Date(year, month, 0).getDate()
  return [
    numbers(firstYear, lastYear),
    numbers(1, inLastYear ? lastMonth : 12),
    numbers(1, inLastYear && month >= lastMonth ? lastDay : daysInMonth),
  ]
}

const numbers = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index)

export const clockWheels = [numbers(0, 23), numbers(0, 59)]

/** Moves a wheel that stands beyond what it offers to its last entry. */
export function settle(date: DateParts, latest: DateParts): DateParts {
  const settled: DateParts = [...date]
  // One after the other, since each wheel offers what those before it allow.
  for (const index of settled.keys()) {
    const offered = wheelsAt(settled, latest)[index]
    if (!offered.includes(settled[index])) settled[index] = offered.at(-1)!
  }
  return settled
}
