import type { Browser, Request } from 'playwright-core'
import { startSandbox } from '../../sandbox'
import { findEntry } from '../../src/api'
import { buildRoute } from '../../src/shell/route'
import { phone } from '../browser'
import { findWaiting, forgetNewerFunctions } from './inspect'
import type { Stop } from './stops'

/** Milliseconds without any progress after which what still loads is taken for something that never ends. */
const patience = 10_000

/** Without these the app doesn't get to its first page. */
const spared = ['common.checkVersion', 'login.getInfo', 'dict.allData'].map(
  key => `/api${findEntry(key)!.url}`,
)
const isCall = (pathname: string) => pathname.startsWith('/api/')

/**
 * A phone on which one stop of the tour after the other is opened, each in place of all that was open. `faults` tells
 * what has gone wrong meanwhile.
 */
export async function startPhone(browser: Browser) {
  const sandbox = await startSandbox({ serve: 'dist' })
  const { access_token } = await sandbox.signIn({ mobile: '13800000001' })
  const context = await browser.newContext({ ...phone, reducedMotion: 'reduce' })
  await context.addInitScript(forgetNewerFunctions)
  await context.addInitScript(token => localStorage.setItem('access-token', `"${token}"`), access_token)
  const page = await context.newPage()

  const faults: string[] = []
  const loading = new Set<Request>()
  page.on('request', request => loading.add(request))
  page.on('requestfinished', request => loading.delete(request))
  page.on('requestfailed', request => loading.delete(request))
  page.on('response', response => {
    const { pathname } = new URL(response.url())
    if (response.status() >= 400 && !isCall(pathname)) faults.push(`${pathname} answers ${response.status()}`)
  })
  page.on('pageerror', error => faults.push(`A script fails: ${error.stack}`))
  page.on('console', message => {
    const isOfNetwork = message.text().startsWith('Failed to load resource')
    if (message.type() === 'error' && !isOfNetwork) faults.push(`A script fails: ${message.text()}`)
  })

  await page.goto(sandbox.url)
  await page.locator('.tab-bar').waitFor()
  // What is out of sight is laid out as well, so that it can be looked at.
  await page.addStyleTag({ content: '* { content-visibility: visible !important }' })

  let stop: Stop

  /** Waits until nothing loads and nothing tells the user to wait, and this for a while. */
  async function settle() {
    let before = ''
    let since = Date.now()
    for (let quiet = 0; quiet < 3; quiet++) {
      await page.evaluate(() => new Promise(resolve => setTimeout(resolve, 100)))
      const waiting = await page.evaluate(findWaiting, stop.turns)
      const now = [...waiting, ...[...loading].map(request => request.url())].join(', ')
      if (!now) continue
      quiet = -1
      if (now !== before) since = Date.now()
      else if (Date.now() - since > patience) return void faults.push(`There is no end to ${now}`)
      before = now
    }
  }

  return {
    page,
    sandbox,
    faults,
    settle,

    async open(next: Stop) {
      stop = next
      await stop.prepare?.(sandbox)
      const query = typeof stop.query === 'function' ? await stop.query(sandbox) : stop.query
      await page.evaluate(
        route => {
          for (const left of document.querySelectorAll<HTMLElement>('.page')) left.dataset.left = ''
          history.replaceState(history.state, '', `#${route}`)
          dispatchEvent(new HashChangeEvent('hashchange'))
        },
        buildRoute(stop.path, query),
      )
      await settle()
      if (stop.show) {
        await stop.show(page)
        await settle()
      }
      const path = await page.locator('.page:not(.covered)').getAttribute('data-path')
      if (path !== stop.path) faults.push(`${path} opens instead`)
      for (const { keys, msg } of await sandbox.refusals()) {
        if (!keys.some(key => key === stop.refused)) faults.push(`${keys[0]} is refused: ${msg}`)
      }
    },

    breakBackEnd: () =>
      page.route(
        ({ pathname }) => isCall(pathname) && !spared.includes(pathname),
        route => route.fulfill({ status: 500, json: { code: -1, msg: '系统异常' } }),
      ),
    repairBackEnd: () => page.unrouteAll(),

    async close() {
      await context.close()
      await sandbox.close()
    },
  }
}

export type Phone = Awaited<ReturnType<typeof startPhone>>
