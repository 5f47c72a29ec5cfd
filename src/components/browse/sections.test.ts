/*
 * Checks sectionAt with the list's top at 100, where the default band takes headings strictly
 * between 50 and 150.
 */
import { expect, test } from 'vitest'
import { sectionAt } from './sections'

test.each([
  ['the heading at the top', [-200, 100, 400], 1],
  ['one that comes up to the top', [-200, -100, 140], 2],
  ['the upper of two', [-200, 60, 140], 1],
  ['none between two headings', [-200, 0, 400], undefined],
])('marks %s', (_, headings, section) => {
  expect(sectionAt(headings, 100)).toBe(section)
})
