/*
 * Lets `firstPictures` end on the home page, then has every picture claim to be unfinished and
 * expects the wait to last until another page opens.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { pushPage } from '@/shell'
import { openPage, see } from '@/testing'
import { firstPictures } from './firstPictures'

test('what is large waits for the first pictures, but for no longer than the buyer does', async () => {
  await openPage('/pages/module/index/index')
  await see('限时抢')
  await firstPictures()

  const complete = vi.spyOn(HTMLImageElement.prototype, 'complete', 'get').mockReturnValue(false)
  onTestFinished(() => complete.mockRestore())
  const ended = vi.fn()
  void firstPictures().then(ended)
  // One look stops at the first unfinished picture, so `firstPictures` reads twice by looking
  // again.
  await vi.waitFor(() => expect(complete.mock.calls.length).toBeGreaterThan(1))
  expect(ended).not.toHaveBeenCalled()
  await pushPage('/pages/module/me/message')
  await vi.waitFor(() => expect(ended).toHaveBeenCalled(), 5000)
})
