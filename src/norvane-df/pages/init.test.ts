import { expect, test, vi } from 'vitest'
import { currentPath, openPage, see, seeNot, tap } from '@/testing'
import { events } from '@/shell'

vi.mock('@/env', async original => ({ ...(await original<object>()), HOME_PAGE: 'AD' }))

test('the advert can be left after three seconds, and leads home', async () => {
  const ready = vi.fn()
  events.once('mainPageReady', ready)
  await openPage('/norvane-df/pages/init')
  expect(ready).toHaveBeenCalledOnce()
  await seeNot(/立即体验/)
  await expect.poll(() => see(/立即体验/).catch(() => undefined), { timeout: 5000 }).toBeTruthy()
  await tap(/立即体验/)
  await expect.poll(currentPath).toBe('/pages/module/index/index')
})
