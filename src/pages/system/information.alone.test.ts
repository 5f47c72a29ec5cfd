/*
 * Walks through the smaller system pages: the version row, third-party statements, the password
 * form, feedback and the older log-out. Most tests act as a user would and then check what reached
 * the sandbox or which page is open. The shell is spied on, so that a restart can be counted
 * without taking place.
 */
import { screen } from '@testing-library/dom'
import { expect, test, vi } from 'vitest'
import { VersionData } from '@/norvane-df/start/version'
import { getToken } from '@/norvane-df/token'
import { replacePage, restartApp } from '@/shell'
import { currentPage, pageStack } from '@/shell/pages'
import { currentPath, openPage, see, seeNot, tap, type } from '@/testing'

// The spies keep the real functions, so only restartApp, which would reload the tests' own
// document, has to be replaced.
vi.mock('@/shell', { spy: true })

/**
 * Hoisted above the imports, because the address must be in the environment before a module reads
 * it.
 */
const statement = vi.hoisted(() => 'https://www.example.com/privacy/detail?pId=1822')
vi.hoisted(() => vi.stubEnv('VITE_PRIVACY_XIAOMI', statement))

test('eight quick taps on the version offer the pre-release, which is installed and started', async () => {
  vi.mocked(restartApp).mockReturnValue()
  const sandbox = await openPage('/pages/system/about')
  await VersionData.reload()
  const version = await see(/V1\.7\.6\.1007006$/)
  // The clicks follow one another without a wait, so the pauses between them stay far below the
  // second that onTaps allows.
  for (let taps = 0; taps < 8; taps++) version.click()
  await see('是否进行wgt预更新')
  await tap('确定')
  await vi.waitFor(() => expect(restartApp).toHaveBeenCalledOnce())
  await expect.poll(() => sandbox.reports({ type: 'hotfix' })).toHaveLength(1)
})

test("a party's statement opens at exactly its address, and nothing but web addresses is shown", async () => {
  await openPage('/pages/system/third-party-information')
  await tap(statement)
  await expect.poll(currentPath).toBe('/pages/system/webview')
  expect(currentPage()!.query).toEqual({ url: statement })
  const frame = () => document.querySelector('iframe')
  await expect.poll(() => frame()?.src).toBe(statement)

  await replacePage({ path: '/pages/system/webview', query: { url: 'javascript:alert(1)' } })
  // For an address that isn't a web address there is no frame at all, not even an empty one.
  expect(frame()).toBeNull()
})

test('a password is repeated before it is sent, and judged by the back end', async () => {
  const sandbox = await openPage('/pages/system/update-password')
  await type('新密码', 'wujin2025')
  await type('重复新密码', 'wujin2026')
  await tap('确认')
  await see('两次输入密码不一致')
  await type('重复新密码', 'wujin2025')
  await tap('确认')
  // One call in total proves that the attempt with two different passwords was never sent.
  await vi.waitFor(async () => expect(await sandbox.calls({ key: 'system.updatePwd' })).toHaveLength(1))
  expect(document.body.textContent).not.toContain('两次输入密码不一致')
})

test('feedback is sent once, and kept when it is refused', async () => {
  const sandbox = await openPage('/pages/system/feedback')
  await type('反馈内容', '字太小')
  await sandbox.fail({ key: 'system.putFeedback', how: 'code -1', msg: '系统繁忙', times: 1 })
  await tap('提交')
  await see('系统繁忙')
  await screen.findByDisplayValue('字太小')
  const button = await see('提交')
  // Both clicks come before any answer can arrive, so the second meets a submission under way; one
  // report must result.
  button.click()
  button.click()
  await see('感谢您的反馈')
  expect(await sandbox.reports({ type: 'feedback' })).toHaveLength(1)
})

test('who logs out on the older settings page leaves no page open below the log-in', async () => {
  await openPage('/pages/module/system/setting')
  await tap('退出登录')
  await expect.poll(currentPath).toBe('/pages/module/auth/phone')
  // An empty token and a stack of one page: the back key has no settings page to return to.
  expect([getToken(), pageStack.length]).toEqual(['', 1])
  await seeNot('系统设置')
})
