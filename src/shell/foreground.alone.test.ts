/*
 * Two hiders overlap: the app is told when the first one comes, and again only when the last has
 * gone.
 */
import { expect, test, vi } from 'vitest'
import { followForeground, hideApp } from './foreground'

test('the app is back in sight once nothing hides it any more', () => {
  const tell = vi.fn()
  followForeground(tell)
  hideApp('other app', true)
  hideApp('browser', true)
  hideApp('browser', false)
  expect(tell.mock.calls).toEqual([[false]])
  hideApp('other app', false)
  expect(tell.mock.calls).toEqual([[false], [true]])
})
