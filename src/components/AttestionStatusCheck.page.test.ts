/*
 * Mounts the status notice as a page and checks the text and button shown for each status, where
 * the button leads, and how an approval arrives. The mocked `componentAt` makes the opened path
 * draw the component. Statuses come in through `takeOverStatus` in the first test and through the
 * sandbox in the last one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { AttestationInfo } from '@/api/records/attestation'
import { manifest } from '@/manifest'
import { takeOverStatus } from '@/norvane-df/attestation'
import { useUserStore } from '@/norvane-df/store'
import { storage } from '@/shell'
import { updateShown } from '@/shell/pages'
import { currentPath, openPage, see, seeNot, tap } from '@/testing'
import AttestionStatusCheck from './AttestionStatusCheck.vue'

beforeEach(() => {
  vi.spyOn(manifest, 'componentAt').mockResolvedValue({ default: AttestionStatusCheck })
})
afterEach(() => void vi.restoreAllMocks())

test.each([
  ['0', '认证开启更好的进货体验', '去认证'],
  ['1', '认证中，请耐心等待~', ''],
  [2, '认证中，请耐心等待~', ''],
  ['4', '认证未通过，请重新上传资质', '重新认证'],
  [3, '', ''],
  ['', '', ''],
])('status %j is told as "%s" with the button "%s"', async (status, text, button) => {
  await openPage('/pages/example/index')
  takeOverStatus({ authenticationStatus: '0' })
  // Waiting for the notice of status 0 proves that it was drawn, so that the blank cases below
  // show it disappearing.
  await see('去认证')
  takeOverStatus({ authenticationStatus: status } as AttestationInfo)
  if (text) await see(text)
  if (button) await see(button)
  else await seeNot(/去认证|重新认证/)
  if (!text) await seeNot(/认证/)
})

test('its button leads to the form', async () => {
  await openPage('/pages/example/index', { as: '13800000003' })
  await tap('去认证')
  await expect.poll(currentPath).toBe('/pages/module/authentication/attestation')
})

test('an approval is seen when the buyer comes back, and brings the whole profile up to date', async () => {
  const mobile = '13800000003'
  const sandbox = await openPage('/pages/example/index', { as: mobile })
  storage.set('attestationing', true)
  await see('认证开启更好的进货体验')
  await sandbox.attest({ mobile, approved: true })
  // Hiding and showing the app stands for the buyer's return. The approval has to be in the
  // sandbox before this, as the return is what brings it in.
  updateShown(false)
  updateShown(true)
  await seeNot(/认证/)
  await expect.poll(() => useUserStore().buyer.serviceProviderId).toBe(501)
  expect(storage.get('attestationing')).toBe(false)
})
