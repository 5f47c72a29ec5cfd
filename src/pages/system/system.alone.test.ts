/*
 * Tests the system page's text size, log-out and update row. Restarts are replaced by a spy, since
 * a real one would reload the tests; what the user would find after it is read from the storage,
 * the token and the current path.
 */
import { expect, test, vi } from 'vitest'
import { buyerStorage } from '@/norvane-df/buyerStorage'
import { tokenChange } from '@/norvane-df/start'
import { useExtStore } from '@/norvane-df/store'
import { getToken } from '@/norvane-df/token'
import { restartApp, storage } from '@/shell'
import { updateShown } from '@/shell/pages'
import { currentPath, expectRefusal, openPage, see, seeNot, tap } from '@/testing'

vi.mock('@/shell', { spy: true })

const open = () => openPage('/pages/system/system')

test('the text size is switched, kept, and there again after the next log-in', async () => {
  await open()
  await tap('大字模式')
  await tap('无需切换')
  expect(useExtStore().theme).toBe('primary')
  await tap('大字模式')
  await tap('确认切换')
  await see('切换成功')
  expect([storage.get('df-theme'), useExtStore().theme]).toEqual(['big', 'big'])

  // The store is set back first, so "big" can only return through tokenChange.
  useExtStore().SET_THEME('primary')
  await tokenChange()
  expect(useExtStore().theme).toBe('big')
})

test('who confirms is logged out; a refusal keeps the login', async () => {
  vi.mocked(restartApp).mockReturnValue()
  const sandbox = await open()
  await sandbox.fail({ key: 'login.logout', how: 'code -1', msg: '系统繁忙', times: 1 })
  await tap('退出登录')
  await tap('确认')
  await see('系统繁忙')
  // The back end is asked first, and its refusal must leave the token in place for another try.
  expect(getToken()).not.toBe('')

  await tap('退出登录')
  await tap('确认')
  await vi.waitFor(() => expect(restartApp).toHaveBeenCalledOnce())
  expect([getToken(), storage.get('attestationing')]).toEqual(['', false])
  expect(currentPath()).toBe('/pages/module/auth/mobile')
})

test('who is told too late that he is logged out leaves nothing of his on the phone', async () => {
  // The spy still holds the restart of the test before; without the reset, toHaveBeenCalledOnce
  // would count both.
  vi.mocked(restartApp).mockReset().mockReturnValue()
  const sandbox = await open()
  buyerStorage('draft', { untilLogOut: true }).set('请发新货')
  // The log-out takes place but its answer is lost, so the phone still believes in a login that
  // has ended.
  await sandbox.fail({ key: 'login.logout', how: 'lost answer', times: 1 })
  await tap('退出登录')
  await tap('确认')
  await see('退出登录失败')
  // The second try is refused for want of a login. logOut takes that for success and goes on to
  // clear the phone.
  expectRefusal('login.logout')
  await tap('退出登录')
  await tap('确认')
  await vi.waitFor(() => expect(restartApp).toHaveBeenCalledOnce())
  // The draft was stored with `untilLogOut`, so it must go although the successful answer never
  // came.
  expect(storage.get('draft')).toBeUndefined()
  expect(currentPath()).toBe('/pages/module/auth/mobile')
})

/** The page asks for the latest version each time it comes into sight. */
const comeBack = () => [false, true].forEach(updateShown)

test('new resources are installed once, however often the row is tapped', async () => {
  vi.mocked(restartApp).mockReset().mockReturnValue()
  const sandbox = await open()
  await see('1.7.6.1007006')
  // The version stays 1.7.6 and only the resources rise, from 1007006 to 1007007, so no new
  // application is offered.
  await sandbox.announceUpdate({ version: '1.7.6', wgtVersion: 1007007 })
  comeBack()
  await tap('点击更新')
  await see('后台升级中，稍后会自动重启APP~')
  // This tap falls into the running installation and must not start a second one.
  await tap('发现新版本')
  await vi.waitFor(() => expect(restartApp).toHaveBeenCalledOnce())
  await expect.poll(() => sandbox.reports({ type: 'hotfix' })).toHaveLength(1)
})

test('a new application comes before new resources, in its own window', async () => {
  const sandbox = await open()
  // Both numbers are newer here; the window for 1.8.0 must show, and the resources must not be
  // installed behind it.
  await sandbox.announceUpdate({ version: '1.8.0', wgtVersion: 1007007 })
  comeBack()
  await tap('点击更新')
  await see('- 1.8.0更新内容 -')
  await seeNot('后台升级中，稍后会自动重启APP~')
})
