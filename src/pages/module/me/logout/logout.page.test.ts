/*
 * Walks through cancelling an account up to the log-in page, then checks each way out of the
 * result page. The log-in has to end in both cases, which the tests read from an empty token.
 */
import { screen } from '@testing-library/dom'
import { expect, test, vi } from 'vitest'
import { $tools } from '@/norvane-df/utils/tools'
import { getToken } from '@/norvane-df/token'
import { pageStack } from '@/shell'
import { pressBackKey } from '@/shell/pages'
import { currentPath, expectRefusal, openPage, see, tap, type } from '@/testing'

const logIn = '/pages/module/auth/mobile'

test('a cancelled account is left for the log-in page, wherever the buyer goes meanwhile', async () => {
  // Its pause would hold up every step of a fast user.
  vi.spyOn($tools, 'debounce').mockImplementation(operation => operation())
  const sandbox = await openPage('/pages/module/me/logout/logout')
  await tap('下一步')
  await screen.findByDisplayValue('13800000001')
  await tap('提交')
  await see('请输入验证码')
  await tap('发送验证码')
  await see('输入图中结果')
  await type('输入图中结果', String(await sandbox.solution()))
  await tap('确定')
  await see('验证码已发送')
  await type('请输入验证码', '000000')
  expectRefusal('logout.accountCancellation')
  await tap('提交')
  await see('短信验证码错误或已失效')
  await type('请输入验证码', '123456')
  await tap('提交')
  await see('账号已注销')
  // The token outlasts the cancellation while its message is shown; the log-in ends only when the
  // buyer leaves.
  expect(getToken()).not.toBe('')
  await tap('返回')

  await expect.poll(currentPath).toBe(logIn)
  // A stack of one page means that no page of the cancelled account lies beneath the log-in page
  // for a back key to reach.
  expect([getToken(), pageStack.length]).toEqual(['', 1])
})

// Opened directly, without a cancellation before it, the result page must still end the log-in by
// whichever way it is left.
test.each([
  ['the button', () => tap('确定')],
  ['the back arrow', () => tap('返回')],
  ['the back key', () => pressBackKey()],
])('the result is left by %s for the log-in page', async (_, leave) => {
  await openPage('/pages/module/me/logout/logout-result')
  await leave()
  await expect.poll(currentPath).toBe(logIn)
  expect(getToken()).toBe('')
})
