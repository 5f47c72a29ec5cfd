/*
 * Puts a watching script into a copy of the built app and opens that copy in WebKit, each phone
 * with its own driver and sandbox. `buildWatched` has to run before `startPhone`, whose sandbox
 * serves the copy. Faults from opening and settling gather in one array, which the tour reads and
 * extends.
 */
import { cpSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { startSandbox } from '../../../sandbox'
import { builtApp } from '../../build'
import { looks } from '../checks'
import { forgetNewerFunctions } from '../inspect'
import { findEndless, layOutAll, openStop } from '../screen'
import type { Stop } from '../stops'
import { startDriver } from './driver'
import { watch } from './find'
import { pageOf } from './page'

const folder = 'node_modules/.cache/webkit'

/** The built app, with a script of ours before its own. */
export function buildWatched() {
  rmSync(folder, { recursive: true, force: true })
  cpSync(builtApp, folder, { recursive: true })
  const start = `<head><script>(${watch})();(${forgetNewerFunctions})()</script>`
  // The replacement is a function because `$` signs in a replacement string would be taken as
  // patterns.
  writeFileSync(
    `${folder}/index.html`,
    readFileSync(`${builtApp}/index.html`, 'utf8').replace('<head>', () => start),
  )
}

/** As the other engine's phone, it opens one stop of the tour after the other. */
export async function startPhone() {
  const driver = await startDriver()
  const sandbox = await startSandbox({ serve: folder })
  const page = pageOf(driver)
  const faults: string[] = []
  let stop: Stop

  async function settle() {
    // `splice(0)` empties the page's list while reading it, so no fault is told twice.
    faults.push(
      ...(await findEndless(page, stop.turns, () => page.evaluate(() => [...window.tour.loading]))),
      ...(await page.evaluate(() => window.tour.faults.splice(0))),
    )
  }

  async function close() {
    await driver.close()
    await sandbox.close()
  }

  try {
    const { access_token } = await sandbox.signIn({ mobile: '13800000001' })
    // Nothing of the app runs there yet.
    await page.goto(`${sandbox.url}/favicon.svg`)
    // Storage belongs to an origin, so a file of the same origin has to be open first. The token
    // is stored in quotes, as JSON.
    await page.evaluate(token => localStorage.setItem('access-token', `"${token}"`), access_token)
    await page.goto(sandbox.url)
    await page.setViewportSize(looks.at(-1)!)
    await page.locator('.tab-bar').waitFor()
    await layOutAll(page)
  } catch (error) {
    await close()
    throw error
  }

  return {
    page,
    faults,
    settle,
    close,
    async open(next: Stop) {
      // Set before `openStop`, since `settle` reads `stop.turns`.
      stop = next
      faults.push(...(await openStop(page, sandbox, stop, settle)))
      // Only text counts: a page with nothing but pictures is empty too.
      const isEmpty = await page.evaluate(
        () => !document.querySelector<HTMLElement>('.page:not(.covered) .scroller')!.innerText.trim(),
      )
      if (isEmpty && !stop.empty) faults.push('The page stays empty')
    },
  }
}

export type Phone = Awaited<ReturnType<typeof startPhone>>
