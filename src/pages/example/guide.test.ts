/*
 * Keeps guide.md in step with the code: the source files, API keys and page paths it mentions are
 * collected by pattern and looked up.
 */
import { existsSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { findEntry } from '@/api'
import { pages } from '@/pages'

const guide = readFileSync('src/pages/example/guide.md', 'utf8')
const all = (pattern: RegExp) => [...guide.matchAll(pattern)].map(([, found]) => found)

test('the guide names nothing that has gone', () => {
  const files = all(/\b((?:src|docs)\/[\w./-]*\w)/g)
  const calls = all(/\$http\('([\w.]+)'/g)
  const routes = all(/'(\/pages\/[^']+)'/g)
  // Each pattern must find something, as an empty list would pass the checks below without testing
  // anything.
  expect(Math.min(files.length, calls.length, routes.length)).toBeGreaterThan(0)
  expect(files.filter(file => !existsSync(file))).toEqual([])
  expect(calls.filter(key => !findEntry(key))).toEqual([])
  expect(routes.filter(route => !pages.some(({ path }) => path === route))).toEqual([])
})
