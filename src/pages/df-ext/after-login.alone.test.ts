/*
 * Plays the way from a refused call through the log-in to the page that was wanted, with real
 * stores and the real page stack but empty page components. The refusal remembers the open page
 * and leads to the log-in, the test then fills in the user, and afterLogin opens the page above
 * the home page. Launch and storage outlive a single test, so they are reset by hand, and the
 * clock is faked because the opening waits on timers.
 */
import { createPinia, setActivePinia } from 'pinia'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { manifest } from '@/manifest'
import { handleExcepationLogin } from '@/norvane-df/exception'
import { useExtStore, useUserStore } from '@/norvane-df/store'
import { setToken } from '@/norvane-df/token'
import { launch, pageStack, relaunch, storage } from '@/shell'
import { setManifest } from '@/shell/table'
import { afterLogin } from './after-login'

vi.mock('@/norvane-df/attestation', () => ({ getAuth: async () => true }))

/**
 * Last part of the path plus the id, if there is one: goods-detail with id 12 reads
 * 'goods-detail12'.
 */
const stack = () =>
  pageStack.map(({ row, query }) => row.path.split('/').at(-1) + ((query as { id?: string }).id ?? ''))

beforeEach(() => {
  setActivePinia(createPinia())
  setManifest({ ...manifest, componentAt: async () => ({ default: {} }) })
  useExtStore().SET_LOAD_INDEX_PAGE_SUCCESS(true)
  launch.arguments = ''
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
  storage.clear()
})

const wanted = ['index', 'goods-detail12']

// A former user id with code 1001 stands for a log-out, after which no page is brought back; with
// 1002 the page is kept.
test.each<[who: string, code: number, formerId: number | undefined, status: string, pages: string[]]>([
  ['an approved buyer who followed a link', 1001, undefined, '3', wanted],
  ['a buyer under review who followed a link', 1001, undefined, '1', ['index']],
  ['a buyer whose login has ended', 1002, 1, '3', wanted],
  ['a buyer who has logged out', 1001, 1, '3', ['index']],
])('%s finds the right pages after the log-in', async (_, code, formerId, authenticationStatus, pages) => {
  useUserStore().SET_USER_OTHER_INFO({ user: { userId: formerId } } as never)
  await relaunch({ path: '/pages/module/commodity/goods-detail', query: { id: 12 } }, { force: true })
  // Several calls of the page are refused.
  await Promise.all([handleExcepationLogin({ code }), handleExcepationLogin({ code })])
  expect(stack()).toEqual(['mobile'])
  // So is the first one with the new token.
  await relaunch('/pages/module/auth/phone', { force: true })
  // This refusal comes while the log-in page is open and must not replace the goods page that was
  // remembered before.
  await handleExcepationLogin({ code: 1002 })

  useUserStore().SET_USER_OTHER_INFO({ user: { userId: 1 }, buyer: { authenticationStatus } } as never)
  for (const time of [1, 2]) {
    await relaunch('/pages/module/index/index', { force: true })
    // Not awaited, since it waits on the faked clock, which moves in the next line.
    void afterLogin()
    await vi.advanceTimersByTimeAsync(1000)
    // The second round finds the home page alone, because the first has used up the remembered
    // page.
    expect(stack()).toEqual(time === 1 ? pages : ['index'])
  }
})

test('a link that was tapped meanwhile opens instead, and only once', async () => {
  await relaunch({ path: '/pages/module/commodity/goods-detail', query: { id: 12 } }, { force: true })
  await handleExcepationLogin({ code: 1002 })
  Object.assign(launch, { source: 'scheme', arguments: 'dazurizorevaze://shop?id=5' })
  setToken('token')
  useUserStore().SET_USER_OTHER_INFO({ buyer: { authenticationStatus: '3' } } as never)
  await relaunch('/pages/module/index/index', { force: true })
  void afterLogin()
  await vi.advanceTimersByTimeAsync(2000)
  // The first 'index' is the home page, 'index5' the index page of shop 5; the remembered goods
  // page is dropped.
  expect(stack()).toEqual(['index', 'index5'])
  expect(launch.arguments).toBe('')
})

test('the page waits until the advert is over, which would close it', async () => {
  useUserStore().SET_NAVIGATOR('/pages/module/commodity/goods-detail?id=12')
  useUserStore().SET_USER_OTHER_INFO({ buyer: { authenticationStatus: '3' } } as never)
  await relaunch('/norvane-df/pages/init', { force: true })
  void afterLogin()
  await vi.advanceTimersByTimeAsync(4000)
  // Four seconds on the entry page open nothing, yet 200 ms on the home page are enough: the wait
  // goes by the open page.
  expect(stack()).toEqual(['init'])
  await relaunch('/pages/module/index/index', { force: true })
  await vi.advanceTimersByTimeAsync(200)
  expect(stack()).toEqual(['index', 'goods-detail12'])
})
