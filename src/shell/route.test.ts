/*
 * Sends values through `buildRoute` and back through `parseRoute`, and resolves paths with
 * `absolutePath`. The round trip changes types: numbers and booleans come back as texts, and
 * undefined values are left out. The path cases set the manifest that they look pages up in.
 */
import { expect, test } from 'vitest'
import { absolutePath, buildRoute, parseRoute } from './route'
import { setManifest, type Manifest } from './table'

test.each(['A&B', '50%', 'M6#8', 'a=b?c', '螺丝 刀', '%E4', ''])('the value "%s" arrives as typed', value => {
  const route = buildRoute('/pages/a', { value, id: 7, wanted: true, none: undefined })
  expect(parseRoute(route)).toEqual({ path: '/pages/a', query: { value, id: '7', wanted: '1' } })
})

test('records and lists come back whole, and what stands beside them as a text', () => {
  const data = [{ id: 1, name: 'A&B' }]
  const route = buildRoute('/pages/a', { data, sourceType: 2, wanted: false, none: undefined })
  expect(parseRoute(route)).toEqual({ path: '/pages/a', query: { data, sourceType: '2', wanted: '0' } })
})

// The first can't be parsed and the others give a number and null, so `recordsIn` finds no record
// and the plain query stands.
test.each(['not JSON', '12', 'null'])('a value that happens to be called "query" stays: %s', query => {
  expect(parseRoute(buildRoute('/pages/a', { query })).query).toEqual({ query })
})

test('a malformed encoding is taken as it stands', () => {
  expect(parseRoute('/a?name=50%&x').query).toEqual({ name: '50%', x: '' })
})

test.each([
  ['/pages/a/index', '/pages/a/index'],
  ['pages/a/index', '/pages/a/index'],
  ['../../a/index', '/pages/a/index'],
  ['edit', '/pages/b/c/edit'],
])('%s seen from a page is %s', (path, absolute) => {
  // "pages/a/index" has a row here and counts from the root; "edit" has none and counts from
  // /pages/b/c.
  setManifest({ pages: [{ path: '/pages/a/index', title: '', meta: {} }] } as unknown as Manifest)
  expect(absolutePath(path, '/pages/b/c/list')).toBe(absolute)
})
