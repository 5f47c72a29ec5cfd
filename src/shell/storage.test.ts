/*
 * Puts a `localStorage` that fails, fills up or works under `storage`, and checks what is written
 * and what stays in memory. The module's memory and its list of spare keys outlive each test,
 * which is why "token" is removed before each one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { storage } from './storage'

const refuse = () => {
  throw new DOMException('', 'QuotaExceededError')
}

beforeEach(() => storage.remove('token'))
afterEach(() => vi.unstubAllGlobals())

test.each([
  ['full', () => ({ getItem: () => '"old"', setItem: refuse, removeItem: refuse })],
  ['missing', () => null],
  ['refused', refuse],
])('where storage is %s, values last as long as the app', (_, get) => {
  // Stubbing first has vitest note the original, which it puts back even after the getter below
  // has replaced the stub.
  vi.stubGlobal('localStorage', undefined)
  Object.defineProperty(globalThis, 'localStorage', { configurable: true, get })
  storage.set('token', { text: 'new' })
  expect(storage.get('token')).toEqual({ text: 'new' })
  // The refused removal is remembered as undefined, which hides the "old" text that the full
  // storage still returns.
  storage.remove('token')
  expect(storage.get('token')).toBeUndefined()
})

test('where the phone is full, what can be had again gives way, once', () => {
  const written = new Map<string, string>()
  vi.stubGlobal('localStorage', {
    setItem: (key: string, text: string) => (written.size < 2 ? written.set(key, text) : refuse()),
    removeItem: (key: string) => written.delete(key),
  })
  storage.spare('news')
  // Two entries fit. "token" is refused until "news" gives way; "news" is then refused in turn,
  // and being spare itself it pushes nothing out.
  expect(['news', 'draft', 'token', 'news'].map(key => storage.set(key, key))).toEqual([
    true,
    true,
    true,
    false,
  ])
  expect([...written.keys()]).toEqual(['draft', 'token'])
})

test('what can be written again is no longer kept in memory', () => {
  storage.set('token', 'kept')
  const written = new Map<string, string>()
  const setItem = (key: string, text: string) => written.set(key, text)
  vi.stubGlobal('localStorage', { getItem: (key: string) => written.get(key), setItem })
  storage.set('token', 'written')
  // Written past `storage`, so a copy left in memory would show up as "written".
  written.set('token', '"by another tab"')
  expect(storage.get('token')).toBe('by another tab')
})
