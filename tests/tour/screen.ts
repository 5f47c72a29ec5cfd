import type { RunningSandbox } from '../../sandbox'
import { buildRoute } from '../../src/shell/route'
import { findWaiting } from './inspect'
import type { Stop } from './stops'

interface Finder {
  getByText(text: string, options?: { exact?: boolean }): Found
  getByLabel(text: string): Found
  getByRole(role: 'button' | 'checkbox', options?: { name?: string }): Found
  locator(selector: string): Found
}

interface Found extends Finder {
  first(): Found
  last(): Found
  tap(): Promise<void>
  fill(text: string): Promise<void>
  waitFor(): Promise<void>
  evaluate(step: (element: HTMLElement) => void): Promise<void>
}

/** What the tour asks of a page. Those of Playwright can do more; `webkit/page.ts` can do this much. */
export interface Screen extends Finder {
  evaluate<Result>(look: () => Result | Promise<Result>): Promise<Result>
  evaluate<Result, Value>(look: (value: Value) => Result | Promise<Result>, value: Value): Promise<Result>
  viewportSize(): { width: number; height: number } | null
  setViewportSize(size: { width: number; height: number }): Promise<void>
  screenshot(options: { path: string; scale: 'css' }): Promise<unknown>
}

/** Milliseconds without any progress after which what still loads is taken for something that never ends. On a busy machine, an
 * answer can take long. */
const patience = 40_000

/** Waits until nothing loads and nothing tells the user to wait, and this for a while. Tells what has no end. */
export async function findEndless(
  page: Screen,
  turns: boolean | undefined,
  findLoading: () => string[] | Promise<string[]>,
): Promise<string[]> {
  let before = ''
  let since = Date.now()
  for (let quiet = 0; quiet < 3; quiet++) {
    await page.evaluate(() => new Promise<void>(resolve => setTimeout(resolve, 100)))
    const now = [...(await page.evaluate(findWaiting, turns)), ...(await findLoading())].join(', ')
    if (!now) continue
    quiet = -1
    if (now !== before) since = Date.now()
    else if (Date.now() - since > patience) return [`There is no end to ${now}`]
    before = now
  }
  return []
}

/** Opens the stop in place of all that was open, and tells what is wrong with how it opens. */
export async function openStop(
  page: Screen,
  sandbox: RunningSandbox,
  stop: Stop,
  settle: () => Promise<unknown>,
): Promise<string[]> {
  await stop.prepare?.(sandbox)
  const query = typeof stop.query === 'function' ? await stop.query(sandbox) : stop.query
  await page.evaluate(
    route => {
      // The phone's own sheets lie over every page.
      document.querySelector<HTMLElement>('.van-action-sheet__cancel')?.click()
      for (const left of document.querySelectorAll<HTMLElement>('.page')) left.dataset.left = ''
      history.replaceState(history.state, '', `#${route}`)
      dispatchEvent(new HashChangeEvent('hashchange'))
    },
    buildRoute(stop.path, sandbox.tell(query)),
  )
  await settle()
  if (stop.show) {
    await stop.show(page)
    await settle()
  }
  const faults: string[] = []
  const path = await page.evaluate(
    () => document.querySelector<HTMLElement>('.page:not(.covered)')!.dataset.path,
  )
  if (path !== stop.path) faults.push(`${path} opens instead`)
  for (const { keys, msg } of await sandbox.refusals()) {
    if (!keys.some(key => key === stop.refused)) faults.push(`${keys[0]} is refused: ${msg}`)
  }
  return faults
}

/** What is out of sight is laid out as well, so that it can be looked at. */
export const layOutAll = (page: Screen) =>
  page.evaluate(() => {
    const style = document.createElement('style')
    style.textContent = '* { content-visibility: visible !important }'
    document.head.append(style)
  })
