/*
 * Runs the upgrade window above the home page through a download that can't succeed, and checks
 * that the window stays open with its button back.
 */
import { expect, test, vi } from 'vitest'
import { VersionData } from '@/norvane-df/start/version'
import { useNorvaneStore } from '@/norvane-df/store'
import { isWindowShown, showWindow } from '@/shell'
import { openPage, see, tap } from '@/testing'

test('a failed download gives the button back', async () => {
  await openPage('/pages/module/index/index')
  const store = useNorvaneStore()
  await VersionData.ready()
  store.SET_VERSION_INFO({ remoteLastVersion: '1.8.0', upgradeUrl: '/sandbox/missing.apk' })
  showWindow('upgrade')

  await see('- 1.8.0更新内容 -')
  // The warning marks the end of the attempt, so the button is looked for only after it.
  const warn = vi.spyOn(console, 'warn')
  await tap('立即更新')
  await vi.waitFor(() =>
    expect(warn).toHaveBeenCalledWith('Application package not installed:', expect.any(Error)),
  )
  await see('立即更新')
  expect(isWindowShown('upgrade')).toBe(true)
})
