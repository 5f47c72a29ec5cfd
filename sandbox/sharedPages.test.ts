import { expect, test } from 'vitest'
import { pages } from '../src/pages'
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
  expect(shared.length).toBeGreaterThan(5)
  const opened = shared.map(path => sharedPage(path, '').slice('/#'.length))
  const known = pages.map(({ path }): string => path)
  expect(opened.filter(path => !known.includes(path))).toEqual([])
  expect(sharedPage('/subpackages/shop/pages/index', '?id=7')).toBe('/#/pages/module/shop/index?id=7')
})
