/*
 * Drives the small live window of the home page in a running app against a sandbox that plays the
 * server: it starts, pauses, ends and closes the show, and the tests look at the texts, the video
 * element and the store.
 */
import '@/norvane-df/utils/im/testWorker'
import { expect, test, vi } from 'vitest'
import { application } from '@/norvane-df/application'
import { loadAttestation } from '@/norvane-df/attestation'
import { useExtStore, useUserStore } from '@/norvane-df/store'
import { events, switchTab } from '@/shell'
import { followForeground, hideApp } from '@/shell/foreground'
import { currentPath, openPage, see, seeNot, tap } from '@/testing'

const home = '/pages/module/index/index'
/**
 * Undefined means that there is no video element at all; one without a source would give null.
 */
const address = () => document.querySelector('video')?.getAttribute('src')

test('a live show plays above the home page, rests when the anchor does, and goes with its end', async () => {
  const sandbox = await openPage(home)
  await see('直播中')
  await expect.poll(address).toBe('/media/live/901.m3u8')
  // The show is moved once the window listens, or the pause could pass unheard.
  await expect.poll(() => sandbox.listeners({ activityId: 901 })).toBe(1)
  await sandbox.moveShow({ activityId: 901, move: 'pause' })
  await see('直播中断')
  await sandbox.moveShow({ activityId: 901, move: 'resume' })
  await see('直播中')
  await sandbox.moveShow({ activityId: 901, move: 'end' })
  await seeNot('直播中')
  await see('常购')
  expect(useExtStore().floatWinInfo).toEqual({ subId: null, show: false, activityId: null })
})

test('closed by its cross or by leaving the page it plays nothing, and opened again it plays', async () => {
  await openPage(home)
  await tap('关闭直播小窗')
  await see('常购')
  expect(address()).toBeUndefined()

  useUserStore().SET_LIVE(true)
  await switchTab('/pages/module/me/me')
  await switchTab(home)
  await see('直播中')
  await switchTab('/pages/module/me/me')
  expect(address()).toBeUndefined()
  // A request to show the window that comes while another tab is open doesn't bring it back on the
  // home page.
  events.emit('float-win-video', { subId: null, show: true, activityId: 901 })
  await switchTab(home)
  expect(address()).toBeUndefined()
})

test('after a stay in the background the show goes on', async () => {
  // Calls application.hide just when the app goes out of sight.
  followForeground(inSight => void (inSight || application.hide()))
  await openPage(home)
  await see('直播中')
  hideApp('other app', true)
  await seeNot('直播中')
  hideApp('other app', false)
  await see('直播中')
})

test('it waits until the buyer is approved', async () => {
  const timers = vi.spyOn(globalThis, 'setTimeout')
  const sandbox = await openPage(home, { as: '13800000003' })
  // Picks the callback of the 2500 ms timer out of the recorded calls, so that it can be run at
  // once, before the approval.
  const [lookForShow] = await vi.waitUntil(() => timers.mock.calls.find(([, time]) => time === 2500))
  timers.mockRestore()
  lookForShow()
  await switchTab('/pages/module/me/me')
  await sandbox.attest({ mobile: '13800000003', approved: true })
  // The home page may hear of it too late.
  await loadAttestation()
  await switchTab(home)
  await see('直播中')
  // One request in all: the look before the approval asked the server nothing.
  expect(await sandbox.calls({ key: 'live.inProgress' })).toHaveLength(1)
})

test('a tap on it opens the room of the show', async () => {
  await openPage(home)
  await tap('进入直播间')
  await expect.poll(currentPath).toBe('/pages/module/live/live')
  // The room's number is handed over in the store, so the path alone wouldn't show which show was
  // opened.
  expect(useExtStore().liveSellerInfo).toEqual({ activityId: 901 })
})
