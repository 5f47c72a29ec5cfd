/*
 * Checks that a start which breaks off with a 401 at its version check leaves the user at the
 * log-in form, and that logging in there leads on to the home page.
 */
import { expect, test } from 'vitest'
import { currentPath, openPage, see } from '@/testing'
import { LoginNeeded } from '../request'
import { useUserStore } from '../store'
import { init } from '.'

test('a log-in goes on to the home page, however early the start has failed', async () => {
  const sandbox = await openPage('/norvane-df/pages/init')
  await sandbox.fail({ key: 'common.checkVersion', how: 'HTTP 401', times: 1 })
  await expect(init()).rejects.toBeInstanceOf(LoginNeeded)
  await see(/请输入手机号码/)

  await useUserStore().formLogin({ username: '13800000001', password: 'Quellan123' })
  await expect.poll(currentPath).toBe('/pages/module/index/index')
})
