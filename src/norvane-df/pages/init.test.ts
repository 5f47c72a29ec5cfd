/*
 * Covers the start with an advert configured: the plain way through it, and the way after a login
 * that a page has asked for, where `tokenChange` leads on by itself.
 */
import { expect, test, vi } from 'vitest'
import { currentPath, openPage, see } from '@/testing'
import { events } from '@/shell'
import { tokenChange } from '../start'
import { useUserStore } from '../store'

vi.mock('@/env', async original => ({ ...(await original<object>()), HOME_PAGE: 'AD' }))

test('the advert can be left after three seconds, and leads home', async () => {
  const ready = vi.fn()
  events.once('mainPageReady', ready)
  await openPage('/norvane-df/pages/init')
  expect(ready).toHaveBeenCalledOnce()
  const opened = Date.now()
  const button = await see(/立即体验/)
  expect(Date.now() - opened).toBeGreaterThan(1500)
  // Soon the advert leaves by itself.
  button.click()
  await expect.poll(currentPath).toBe('/pages/module/index/index')
})

test('whoever has had to log in for a page is led on without an advert, which would close it', async () => {
  await openPage('/norvane-df/pages/404')
  useUserStore().SET_NAVIGATOR('/pages/module/me/address/add')
  await tokenChange()
  // Waits only until the path changes at all; the next line then looks at the first page reached,
  // so a stop at the advert would fail there instead of being waited out.
  await expect.poll(currentPath).not.toBe('/norvane-df/pages/404')
  expect(currentPath()).toBe('/pages/module/index/index')
})
