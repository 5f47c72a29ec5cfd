/*
 * Checks which addresses packages may come from, how progress is thinned out, and which resource
 * package counts as installed.
 */
import { expect, test, vi } from 'vitest'
import { APP_WGT_VERSION } from '@/env'
import { manifest } from '@/manifest'
import { installResources, storage } from '@/shell'
import { setManifest } from '@/shell/table'
import { inSteps, installedResources, isTrustedAddress } from './packages'

test.each([
  ['https://cdn.example.com/a.wgt', true],
  ['/sandbox/update.wgt', true],
  [`${location.origin}/update.apk`, true],
  ['http://cdn.example.com/a.wgt', false],
  ['//cdn.example.com/a.wgt', false],
  ['data:application/zip,x', false],
  ['', false],
  ['https://', false],
])('packages are taken from "%s": %s', (address, trusted) => {
  expect(isTrustedAddress(address)).toBe(trusted)
})

test('a download that jumps shows only the steps that it meets, each once', () => {
  const shown: number[] = []
  const progress = inSteps(percent => shown.push(percent))
  for (const percent of [0, 5, 12, 30, 30, 55, 90, 100]) progress(percent)
  expect(shown).toEqual([30, 90])
})

test('one that a full phone cannot note is not installed, as the next start would do it again', async () => {
  storage.clear()
  setManifest(manifest)
  // Each write to storage fails until mockRestore; left in place, this would also break the next
  // test, which has to note its package.
  const full = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('', 'QuotaExceededError')
  })
  await expect(installResources(new File([], 'update.wgt'), APP_WGT_VERSION + 1)).rejects.toThrow()
  expect(installedResources()).toBe(APP_WGT_VERSION)
  full.mockRestore()
})

test('an installed package counts until the page comes from a newer build', async () => {
  setManifest(manifest)
  await installResources(new File([], 'update.wgt'), APP_WGT_VERSION + 1)
  expect(installedResources()).toBe(APP_WGT_VERSION + 1)
  // Under another version name the noted package no longer counts, and the built-in number is
  // back.
  setManifest({ ...manifest, versionName: '9.0.0' })
  expect(installedResources()).toBe(APP_WGT_VERSION)
})
