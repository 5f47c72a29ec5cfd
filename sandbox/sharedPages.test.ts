/*
 * Checks sharedPage against the app itself: the paths quoted in the sources of its pages must lead
 * to pages it has, and the shared web pages must lead where its own links do.
 */
import { expect, test } from 'vitest'
import { pages } from '../src/pages'
import { schemeTarget } from '../src/pages/df-ext/schemeTarget'
import { sharedPage } from './sharedPages'

/** Every address that the app shares. */
const shared = Object.values(
  import.meta.glob<string>('../src/pages/module/**/*.{ts,vue}', {
    query: '?raw',
    import: 'default',
    eager: true,
  }),
).flatMap(source => [...source.matchAll(/['"`](\/subpackages\/[\w/-]+)/g)].map(([, path]) => path))

test('whoever opens what somebody has shared gets to that page of the app', () => {
  // Without this, a pattern or folder that matches nothing would leave an empty list, and the
  // check below would pass.
  expect(shared.length).toBeGreaterThan(5)
  const opened = shared.map(path => sharedPage(path, '').slice('/#'.length))
  const known = pages.map(({ path }): string => path)
  expect(opened.filter(path => !known.includes(path))).toEqual([])
  expect(sharedPage('/subpackages/shop/pages/index', '?id=7')).toBe('/#/pages/module/shop/index?id=7')
})

test.each([
  ['live.html?id=7', 'live?id=7'],
  ['shareSecondhand.html?id=8&pathidentification=secondhandGoodsDetail', 'secondhandGoodsDetail?id=8'],
])('%s leads to the page that the app opens for %s', (address, link) => {
  // The base only makes the address complete, so that the path comes out as /live.html.
  const { pathname, search } = new URL(address, 'http://sandbox')
  const { path, query, ...show } = schemeTarget(`dazurizorevaze://${link}`)!
  // What schemeTarget returns beside path and query goes into the address too, after the query.
  // The comparison is of text, so the order counts.
  const values = new URLSearchParams({ ...query, ...show } as Record<string, string>)
  expect(sharedPage(pathname, search)).toBe(`/#${path}?${values}`)
})
