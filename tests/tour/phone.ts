/*
 * Sets up a browser page with its own sandbox and gathers in `faults` what goes wrong while stops
 * are opened. Listeners add failed files and scripts as they happen; `open` and `settle` add what
 * the checks of a stop return. `open` has to come before `settle`, which reads the current stop.
 */
import type { Browser, Request } from 'playwright-core'
import { startSandbox } from '../../sandbox'
import { findEntry } from '../../src/api'
import { phone } from '../browser'
import { builtApp } from '../build'
import { forgetNewerFunctions, holdPictures } from './inspect'
import { findEndless, layOutAll, openStop } from './screen'
import type { Stop } from './stops'

/** Without these the app doesn't get to its first page. */
const spared = ['common.checkVersion', 'login.getInfo', 'dict.allData'].map(
  key => `/api${findEntry(key)!.url}`,
)
const isCall = (pathname: string) => pathname.startsWith('/api/')
/** A live stream goes on loading. */
const isEndless = (url: string) => new URL(url).pathname.startsWith('/media/live/')

/**
 * A phone on which one stop of the tour after the other is opened, each in place of all that was open. `faults` tells
 * what has gone wrong meanwhile.
 */
export async function startPhone(browser: Browser) {
  const sandbox = await startSandbox({ serve: builtApp })
  const { access_token } = await sandbox.signIn({ mobile: '13800000001' })
  const context = await browser.newContext({ ...phone, reducedMotion: 'reduce' })
  await context.addInitScript(forgetNewerFunctions)
  await context.addInitScript(holdPictures)
  // The storage holds the token as JSON, so the quotes belong to the value.
  await context.addInitScript(token => localStorage.setItem('access-token', `"${token}"`), access_token)
  // Others load beside it.
  context.setDefaultTimeout(120_000)
  const page = await context.newPage()

  const faults: string[] = []
  const loading = new Set<Request>()
  // An endless stream is left out, as it would stay in the set and the page would seem to be
  // loading for good.
  page.on('request', request => isEndless(request.url()) || loading.add(request))
  page.on('requestfinished', request => loading.delete(request))
  page.on('requestfailed', request => loading.delete(request))
  page.on('response', response => {
    const { pathname } = new URL(response.url())
    // Calls are exempt because `breakBackEnd` makes them answer 500 on purpose.
    if (response.status() >= 400 && !isCall(pathname)) faults.push(`${pathname} answers ${response.status()}`)
  })
  page.on('pageerror', error => faults.push(`A script fails: ${error.stack}`))
  page.on('console', message => {
    const isOfNetwork = message.text().startsWith('Failed to load resource')
    if (message.type() === 'error' && !isOfNetwork) faults.push(`A script fails: ${message.text()}`)
  })

  await page.goto(sandbox.url)
  await page.locator('.tab-bar').waitFor()
  await layOutAll(page)

  let stop: Stop

  async function settle() {
    // Passed as a function, so that the list is read when it is needed and not as it was at the
    // start.
    faults.push(...(await findEndless(page, stop.turns, () => [...loading].map(request => request.url()))))
  }

  return {
    page,
    sandbox,
    faults,
    settle,

    async open(next: Stop) {
      // Set first, since `openStop` is handed `settle`, which reads it.
      stop = next
      faults.push(...(await openStop(page, sandbox, stop, settle)))
    },

    breakBackEnd: () =>
      page.route(
        ({ pathname }) => isCall(pathname) && !spared.includes(pathname),
        route => route.fulfill({ status: 500, json: { code: -1, msg: '系统异常' } }),
      ),
    repairBackEnd: () => page.unrouteAll(),

    async close() {
      // The page goes before its sandbox, so it can't call a server that is gone.
      await context.close()
      await sandbox.close()
    },
  }
}

export type Phone = Awaited<ReturnType<typeof startPhone>>
