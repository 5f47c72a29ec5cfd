/*
 * Checks by the number of calls when the code is renewed.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { updateShown } from '@/shell/pages'
import { openPage } from '@/testing'

test('the code is renewed every 15 seconds, but only while it can be seen', async () => {
  // Only intervals are faked, so that expect.poll can still wait in real time.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
  onTestFinished(() => void vi.useRealTimers())
  const sandbox = await openPage('/pages/module/me/QRCode')
  const codes = async () => (await sandbox.calls({ key: 'me.visitQrcode' })).length
  await expect.poll(codes).toBe(1)
  vi.advanceTimersByTime(30_000)
  await expect.poll(codes).toBe(3)

  updateShown(false)
  vi.advanceTimersByTime(60_000)
  updateShown(true)
  // Four rather than more: the 60 hidden seconds bring no calls, the return brings one at once.
  await expect.poll(codes).toBe(4)
  vi.advanceTimersByTime(15_000)
  await expect.poll(codes).toBe(5)
})
