/*
 * Checks the restart after a log-in: it must work after a failed start, and a change of user must
 * restart the whole app.
 */
import { expect, test, vi } from 'vitest'
import { restartApp } from '@/shell'
import { currentPath, openPage, see } from '@/testing'
import { LoginNeeded } from '../request'
import { useUserStore } from '../store'
import { setToken } from '../token'
import { init, tokenChange } from '.'

vi.mock('@/shell', { spy: true })

test('a log-in goes on to the home page, however early the start has failed', async () => {
  const sandbox = await openPage('/norvane-df/pages/init')
  // The version check is the first step of `init`; `tokenChange` is already registered by then.
  await sandbox.fail({ key: 'common.checkVersion', how: 'HTTP 401', times: 1 })
  await expect(init()).rejects.toBeInstanceOf(LoginNeeded)
  await see(/请输入手机号码/)

  await useUserStore().formLogin({ username: '13800000001', password: 'Quellan123' })
  await expect.poll(currentPath).toBe('/pages/module/index/index')
})

test('somebody else who logs in finds the app started anew', async () => {
  // Keeps the real restart from running within the test.
  const restarted = vi.mocked(restartApp).mockReturnValue()
  const sandbox = await openPage('/norvane-df/pages/404')
  // No other user has come yet, so the app goes on without a restart.
  await tokenChange()
  expect(restarted).not.toHaveBeenCalled()
  setToken((await sandbox.signIn({ mobile: '13800000002' })).access_token)
  await tokenChange()
  expect(restarted).toHaveBeenCalledOnce()
})
