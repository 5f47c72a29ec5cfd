/*
 * Calls the application's hooks and the start's failure handling on opened pages, then looks at
 * what the user sees and what the sandbox has recorded. Time is not waited for: the tests move the
 * moments kept in the store back instead. Work that the app puts off until it is idle is polled
 * for, as it may still be outstanding when a hook has returned.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { manifest } from '@/manifest'
import { currentPath, openPage, see } from '@/testing'
import { dismissDialog, hideToast, relaunch, showActionSheet, showToast, storage } from '@/shell'
import { feedback } from '@/shell/feedback'
import { setManifest } from '@/shell/table'
import { application } from './application'
import { handleExcepation } from './exception'
import { LoginNeeded, RefusedCall } from './request'
import { leaveApp } from './router/exit'
import { infoReport, tokenChange } from './start'
import { useExtStore, useNorvaneStore, useUserStore } from './store'
import { doUpgrade } from './utils/hotfix'

// A spy keeps the real code running, so only what a test replaces itself behaves otherwise.
vi.mock('./start', { spy: true })
vi.mock('./utils/hotfix', { spy: true })

const home = '/pages/module/index/index'
const anotherPage = '/norvane-df/pages/404'

// The limit is 60 seconds, and the check is left out below it.
test.each([
  [59, 0],
  [61, 1],
])('after %i seconds in the background the version is checked %i times', async (seconds, checks) => {
  const sandbox = await openPage(anotherPage)
  useNorvaneStore().lastHideTime = Date.now() - seconds * 1000
  await application.show()
  expect(await sandbox.calls({ key: 'common.checkVersion' })).toHaveLength(checks)
  // The time online is noted before the absence is looked at, so both rows expect it.
  await expect.poll(() => sandbox.calls({ key: 'log.onlineTimeIn' })).toHaveLength(1)
})

test('an update waits until the app is at rest on its first tab', async () => {
  const updated = vi.mocked(doUpgrade).mockReset().mockResolvedValue()
  // It asks for the position.
  vi.mocked(infoReport).mockReturnValue()
  await openPage(anotherPage)
  // Makes the plain page the first tab, so the app can be at rest there without drawing the real
  // home page.
  setManifest({ ...manifest, tabs: [{ ...manifest.tabs[0], path: anotherPage }] })
  // On another tab the buyer may have typed a quantity, or ticked what he is about to order.
  await relaunch('/pages/module/auth/account')
  const comeBack = () => {
    // 61 seconds are past the limit, so each return gets as far as asking whether the app is in
    // use.
    useNorvaneStore().lastHideTime = Date.now() - 61_000
    return application.show()
  }
  await comeBack()
  expect(updated).not.toHaveBeenCalled()
  await relaunch(anotherPage)
  // Not awaited here: the sheet has to stay open during the next return, and its promise settles
  // only when it is dismissed.
  const answer = showActionSheet(['拍摄'])
  await comeBack()
  expect(updated).not.toHaveBeenCalled()
  dismissDialog()
  await answer
  await comeBack()
  expect(updated).toHaveBeenCalledOnce()
})

test('the text size comes back with the app, also before the log-in', async () => {
  await openPage(anotherPage, { as: '' })
  // A size that the app doesn't know falls back to the primary one.
  storage.set('df-theme', 'huge')
  await application.show()
  expect(useExtStore().theme).toBe('primary')
  storage.set('df-theme', 'big')
  await application.show()
  expect(useExtStore().theme).toBe('big')
})

test('only errors of the home page are reported, with their text', async () => {
  // Errors that no call has dealt with are also written to the console, on whichever page they
  // arise.
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const elsewhere = await openPage(anotherPage)
  application.error(new Error('on another page'))
  const sandbox = await openPage(home)
  application.error(new Error('at home'))
  await expect
    .poll(() => sandbox.reports({ type: 'app_index_error' }))
    .toMatchObject([{ content: { errValue: 'Error: at home' } }])
  // Looked at last, when the report from home has come in, so one from the earlier page has had
  // its time too.
  expect(await elsewhere.reports({ type: 'app_index_error' })).toEqual([])
})

// The source must end in "event handler", or in runtime-5 or runtime-6 as a production build of
// Vue puts it. Without a source it counts as empty text and matches nothing.
test.each([
  ['native event handler', true],
  ['component event handler', true],
  ['https://vuejs.org/error-reference/#runtime-5', true],
  ['https://vuejs.org/error-reference/#runtime-6', true],
  ['https://vuejs.org/error-reference/#runtime-3', undefined],
  [undefined, undefined],
])('what a call from "%s" has failed of stays in sight: %s', (source, stays) => {
  onTestFinished(() => hideToast())
  showToast('库存不足')
  application.error(new RefusedCall({}), null, source)
  expect(feedback.notice?.stays).toBe(stays)
})

test('a failed start opens the exception page and is reported; a missing login is neither', async () => {
  const sandbox = await openPage(anotherPage)
  handleExcepation({ code: 1004, msg: new LoginNeeded(1001, '') })
  handleExcepation({ code: 1004, msg: new Error('no version') })
  await see('重试')
  // An array must match in length too, so this single report also shows that the missing login has
  // sent none.
  await expect
    .poll(() => sandbox.reports({ type: 'app_init_error' }))
    .toMatchObject([{ content: { log: 'APP启动过程发生异常', err: 'Error: no version' } }])
  expect(() => handleExcepation({ code: 1005 })).toThrow()
})

test('after a log-in whose profile did not load the start can be tried again', async () => {
  const sandbox = await openPage('/pages/module/auth/account')
  // Fails once only, so a second try could succeed.
  await sandbox.fail({ key: 'login.getInfo', how: 'HTTP 500', times: 1 })
  await tokenChange()
  await see('重试')
})

test('a refused login leads to the log-in page once, and keeps what is typed there', async () => {
  await openPage(anotherPage)
  const page = () => currentPath()
  const answer = showActionSheet(['拍摄'])
  await see('拍摄')
  // Two refusals in a row, as when several calls are under way while the login ends.
  handleExcepation({ code: 1002 })
  handleExcepation({ code: 1001 })
  const field = (await see(/请输入手机号码/)) as HTMLInputElement
  // Going to the log-in page closes the open sheet, which answers -1 as if nothing had been
  // chosen.
  expect(await answer).toBe(-1)
  field.value = '138'
  expect(page()).toBe('/pages/module/auth/mobile')
  handleExcepation({ code: 1002 })
  // Gives a second opening of the page time to happen, if there were one.
  await new Promise(resolve => setTimeout(resolve, 20))
  // The very same element shows that the page wasn't built anew, which would have lost the typed
  // number.
  expect(await see(/请输入手机号码/)).toBe(field)
  expect(useUserStore().token).toBe('')
})

test('the back key at the bottom warns, then quits within 3 seconds', async () => {
  await openPage(home)
  await leaveApp()
  await see('再按一次退出')
  // Puts the first press 3001 milliseconds back, just out of reach. The second press therefore
  // only warns again, and the third, right after it, quits.
  useNorvaneStore().lastTriggerExitTime -= 3001
  await leaveApp()
  expect(document.body.textContent).not.toContain('应用已退出')
  await leaveApp()
  await see('应用已退出')
})
