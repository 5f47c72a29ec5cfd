import { expect, test } from 'vitest'
import { absolutePath, buildRoute, parseRoute, structuredQuery } from './route'
import { setManifest, type Manifest } from './table'

test.each(['A&B', '50%', 'M6#8', 'a=b?c', '螺丝 刀', '%E4', ''])('the value "%s" arrives as typed', value => {
  const route = buildRoute('/pages/a', { value, id: 7, none: undefined })
  expect(parseRoute(route)).toEqual({ path: '/pages/a', query: { value, id: '7' } })
})

test('a query with records travels as one text and comes back whole', () => {
  const query = { data: [{ id: 1, name: 'A&B' }], sourceType: 2 }
  const { query: options } = parseRoute(buildRoute('/pages/a', query))
  expect(JSON.parse(options.query)).toEqual(query)
  expect(structuredQuery(options)).toEqual(query)
  expect(structuredQuery({ query: 'not JSON' })).toEqual({ query: 'not JSON' })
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
  setManifest({ pages: [{ path: '/pages/a/index', title: '', meta: {} }] } as unknown as Manifest)
  expect(absolutePath(path, '/pages/b/c/list')).toBe(absolute)
})
