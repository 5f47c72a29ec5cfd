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
  vi.stubGlobal('localStorage', undefined)
  Object.defineProperty(globalThis, 'localStorage', { configurable: true, get })
  storage.set('token', { text: 'new' })
  expect(storage.get('token')).toEqual({ text: 'new' })
  storage.remove('token')
  expect(storage.get('token')).toBeUndefined()
})

test('what can be written again is no longer kept in memory', () => {
  storage.set('token', 'kept')
  const written = new Map<string, string>()
  const setItem = (key: string, text: string) => written.set(key, text)
  vi.stubGlobal('localStorage', { getItem: (key: string) => written.get(key), setItem })
  storage.set('token', 'written')
  written.set('token', '"by another tab"')
  expect(storage.get('token')).toBe('by another tab')
})
