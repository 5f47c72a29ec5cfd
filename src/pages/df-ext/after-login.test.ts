/*
 * Checks what a buyer finds after a log-in that a refused call had forced. Two refusals at once
 * lead to a single log-in page, and afterLogin then opens the remembered goods page for an
 * approved buyer or leaves the home page alone for one under review. The clock is faked, so each
 * step moves it by hand.
 */
import { createPinia, setActivePinia } from 'pinia'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { manifest } from '@/manifest'
import { handleExcepationLogin } from '@/norvane-df/exception'
import { useExtStore, useUserStore } from '@/norvane-df/store'
import { launch, pageStack, relaunch } from '@/shell'
import { setManifest } from '@/shell/table'
import { afterLogin } from './after-login'

const stack = () => pageStack.map(({ row, query }) => row.path.split('/').at(-1) + (query.id ?? ''))

beforeEach(() => {
  setActivePinia(createPinia())
  setManifest({ ...manifest, componentAt: () => async () => ({ default: {} }) })
  useExtStore().SET_LOAD_INDEX_PAGE_SUCCESS(true)
  launch.arguments = ''
  vi.useFakeTimers()
})
afterEach(() => void vi.useRealTimers())

test.each([
  ['an approved buyer', '3', ['index', 'goods-detail12']],
  ['a buyer under review', '1', ['index']],
])('%s who had to log in for a page finds %s', async (_, authenticationStatus, pages) => {
  await relaunch('/pages/module/commodity/goods-detail?id=12', { force: true })
  // Several calls of the page are refused.
  await Promise.all([handleExcepationLogin(), handleExcepationLogin()])
  expect(stack()).toEqual(['mobile'])

  useUserStore().SET_USER_OTHER_INFO({ user: { userId: 1 }, buyer: { authenticationStatus } } as never)
  // The second round proves that the remembered page opens once: afterLogin empties the navigator
  // before it opens anything.
  for (const time of [1, 2]) {
    await relaunch('/pages/module/index/index', { force: true })
    void afterLogin()
    await vi.advanceTimersByTimeAsync(1000)
    expect(stack()).toEqual(time === 1 ? pages : ['index'])
  }
})
