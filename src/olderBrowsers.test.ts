/*
 * Compares the replacements with the browser's own methods on the same list. This needs a runtime
 * that has them itself, since the import fills in those that are missing.
 */
import { expect, test } from 'vitest'
import { listMethods } from './olderBrowsers'

type Method = (this: unknown[], ...values: unknown[]) => unknown

const isSmall = (number: unknown) => Number(number) < 3

test.each<[keyof typeof listMethods, ...unknown[]]>([
  ['at', 1],
  ['at', -1],
  ['at', 9],
  ['findLast', isSmall],
  ['findLastIndex', isSmall],
  ['findLastIndex', () => false],
  ['toReversed'],
  ['toSorted'],
  ['toSorted', (one: number, other: number) => other - one],
  ['toSpliced', 1, 2, 8, 9],
  ['toSpliced', -1, 1],
  ['toSpliced', 2],
  ['with', -2, 7],
])('%s(%s, …) answers as the browser does', (name, ...values) => {
  const list = [3, 10, 1, 2, 5]
  const own = Array.prototype[name] as Method
  expect((listMethods[name] as Method).apply(list, values)).toEqual(own.apply(list, values))
  // None may change the list it is called on, not even `toSorted` and `toSpliced`.
  expect(list).toEqual([3, 10, 1, 2, 5])
})
