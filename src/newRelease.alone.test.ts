/*
 * Takes the question through its fallback, the browser's own confirm, by letting the dialogs' code
 * fail to load.
 */
import { expect, test, vi } from 'vitest'
import { offerNewRelease } from './newRelease'
import { restartApp } from './shell'

vi.mock('./shell', () => ({
  fetchDialogs: () => Promise.reject(new Error('404')),
  hideToast: vi.fn(),
  // After the first no, only a page being opened lets the second call past the early return.
  isNavigating: () => true,
  restartApp: vi.fn(),
}))

test('the browser asks about a new start when the code of the question is gone, and again at the next page', async () => {
  document.body.innerHTML = '<script type="module" src="/assets/last.js"></script>'
  const page = '<script type="module" src="/assets/next.js"></script>'
  // A body can be read only once, so each fetch gets a new one.
  vi.stubGlobal('fetch', async () => new Response(page))
  const ask = vi.fn().mockReturnValueOnce(false).mockReturnValueOnce(true)
  vi.stubGlobal('confirm', ask)

  await offerNewRelease()
  expect(restartApp).not.toHaveBeenCalled()
  await offerNewRelease()
  expect(restartApp).toHaveBeenCalledOnce()
})
