/*
 * Opens the start page with the advert as home page, and follows it from the ready event through
 * the wait for its button to the shop's index.
 */
import { expect, test, vi } from 'vitest'
import { currentPath, openPage, see } from '@/testing'
import { events } from '@/shell'

vi.mock('@/env', async original => ({ ...(await original<object>()), HOME_PAGE: 'AD' }))

test('the advert can be left after three seconds, and leads home', async () => {
  const ready = vi.fn()
  // Must listen before the page opens, or the event would be missed.
  events.once('mainPageReady', ready)
  await openPage('/norvane-df/pages/init')
  expect(ready).toHaveBeenCalledOnce()
  const opened = Date.now()
  const button = await see(/立即体验/)
  expect(Date.now() - opened).toBeGreaterThan(2900)
  expect(button.parentElement!.textContent).toContain('05')
  // Soon the advert leaves by itself.
  button.click()
  await expect.poll(currentPath).toBe('/pages/module/index/index')
})
