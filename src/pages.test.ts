/*
 * Turns page and window paths into component files and expects none to be missing.
 */
import { existsSync } from 'node:fs'
import { expect, test } from 'vitest'
import { pages } from './pages'
import { windows } from './windows'

test('every page and every overlay window has its component', () => {
  const contents = Object.values(windows).flatMap(rows => rows.map(({ content }) => content))
  const paths = [...pages.map(({ path }) => path), ...contents]
  // Comparing the filtered list makes a failure print the missing paths.
  expect(paths.filter(path => !existsSync(`src${path}.vue`))).toEqual([])
})
