/*
 * Starts the shell with a small manifest and checks how addresses, the network and errors reach
 * it. The steps build on one another: the page stack left by one is the starting point of the
 * next.
 */
import { expect, test, vi } from 'vitest'
import { openPageOfAddress, startShell } from './app'
import { pageStack, relaunch } from './pages'
import type { Manifest } from './table'

const login = '/pages/module/auth/mobile'
const register = '/pages/module/auth/register'

const manifest = {
  pages: [
    { path: '/norvane-df/pages/init', name: 'init', title: '', meta: {} },
    { path: login, name: 'login', title: '', meta: {} },
    { path: register, title: '', meta: {} },
  ],
  tabs: [],
  componentAt: async () => ({ default: () => null }),
} as Partial<Manifest> as Manifest

const open = () => pageStack.map(page => page.row.path)

test('the page of the address opens above the first main page, hears of the network, and errors are told even without a record', async () => {
  // Set before the start, because openPageOfAddress reads the address when called and then waits
  // for a main page. The init page is none, so nothing opens until the log-in does.
  history.replaceState(null, '', `#${register}?code=7`)
  const app = { launch: vi.fn(), show: vi.fn(), hide: vi.fn(), error: vi.fn() }
  const started = startShell(manifest, app)
  openPageOfAddress(['home', 'login'])
  await started
  expect(app.launch).toHaveBeenCalledOnce()
  await relaunch(login)
  await vi.waitFor(() => expect(open()).toEqual([login, register]))
  expect(pageStack[1].query).toEqual({ code: '7' })
  // A later change of the address replaces the whole stack instead of adding to it.
  location.hash = `#${login}`
  await vi.waitFor(() => expect(open()).toEqual([login]))

  const retry = vi.fn<() => void>()
  pageStack[0].hooks.retry.add(retry)
  window.dispatchEvent(new Event('online'))
  expect(retry).toHaveBeenCalledOnce()

  // The event carries no error object, so its message is passed on.
  window.dispatchEvent(new ErrorEvent('error', { message: 'Script error.' }))
  expect(app.error).toHaveBeenLastCalledWith('Script error.')
})
