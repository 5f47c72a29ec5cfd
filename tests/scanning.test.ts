/*
 * Scans a code from the opening screen and waits for a request whose URL contains it.
 */
import { test } from 'vitest'
import { current, openApp } from './app'
import { holdCode } from './holdCode'

test('a code before the camera is read where the browser has no reader of its own', async () => {
  const { page, context } = await openApp({ as: '13800000001' })
  await holdCode({ page, context }, 'PNO-20270102-7')
  // Listens before the tap, as the request may be made before that returns.
  const signing = page.waitForRequest(request => request.url().includes('PNO-20270102-7'))
  await current(page).getByLabel('扫包裹码').tap()
  await signing
})
