/*
 * Opens and closes the float window on the home page, and compares the window, the events and both
 * stores after each step.
 */
import { expect, test } from 'vitest'
import { useExtStore, useUserStore } from '@/norvane-df/store'
import { currentPage, events, isWindowShown } from '@/shell'
import { openPage } from '@/testing'
import { floatWinUtil } from './floatWinUtil'

test('plays a live show in the float window until the window is closed', async () => {
  await openPage('/pages/module/index/index')
  const page = currentPage()!
  const ext = useExtStore()
  const user = useUserStore()
  // The page has looked for a show itself.
  await expect.poll(() => user.showLive).toBe(false)
  // Clears `subId`, so that the show below takes the way of a first opening. Nobody listens yet,
  // so this event isn't recorded.
  floatWinUtil.closeFloatWin(page)
  const told: unknown[] = []
  events.on('float-win-video', (info: unknown) => told.push(info))

  ext.SET_FLOATWININFO({ show: true, activityId: 903 })
  floatWinUtil.showFloatWin(page)
  expect(isWindowShown('floatwindow')).toBe(true)
  // The event comes 500 ms after the window.
  await expect.poll(() => told).toEqual([{ subId: 'floatwindow', show: true, activityId: 903 }])

  user.SET_GOODSLOG(false)
  floatWinUtil.closeFloatWin(page)
  expect(isWindowShown('floatwindow')).toBe(false)
  // The event goes out before `subId` is cleared, so it still names the window.
  expect(told[1]).toEqual({ subId: 'floatwindow', show: false, activityId: null })
  expect(ext.floatWinInfo).toEqual({ subId: null, show: false, activityId: null })
  expect(user.showLog).toBe(true)
})
