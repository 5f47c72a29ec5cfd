import type { Browser } from 'playwright-core'
import { phone } from '../browser'

/** The browser's processor is slowed down, so that this machine is as slow as a shopkeeper's phone. */
export const slowdown = 4

export interface Row {
  what: string
  measured: string
  goal: string
}

export const milliseconds = (value: number) => `${Math.round(value)} ms`

export const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]

/** A slow phone with an empty cache. */
export async function openPhone(browser: Browser, url: string) {
  const context = await browser.newContext(phone)
  const page = await context.newPage()
  const devtools = await context.newCDPSession(page)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  return {
    page,
    devtools,
    go: () => page.goto(url, { waitUntil: 'commit' }),
    close: () => context.close(),
  }
}

/** What the browser says to a command; that to `Runtime.evaluate` holds a value. */
interface Answer {
  result?: { value?: unknown }
}

/**
 * The same phone without Playwright's page, which has the browser report every request and thereby takes time from
 * what is measured. `token` signs a buyer in; `script` runs in the page before its own code.
 */
export async function openUnwatched(browser: Browser, url: string, { token = '', script = '' } = {}) {
  const devtools = await browser.newBrowserCDPSession()
  const { browserContextId } = await devtools.send('Target.createBrowserContext')
  const { targetId } = await devtools.send('Target.createTarget', { url: 'about:blank', browserContextId })
  const { sessionId } = await devtools.send('Target.attachToTarget', { targetId })

  const waiting = new Map<number, (result: Answer) => void>()
  devtools.on('Target.receivedMessageFromTarget', ({ message }) => {
    const answer = JSON.parse(message)
    waiting.get(answer.id)?.(answer.result)
  })
  let count = 0
  const send = (method: string, params: object) =>
    new Promise<Answer>(resolve => {
      const id = ++count
      waiting.set(id, resolve)
      const message = JSON.stringify({ id, method, params })
      void devtools.send('Target.sendMessageToTarget', { sessionId, message })
    })

  const { width, height } = phone.viewport
  const screen = { width, height, deviceScaleFactor: phone.deviceScaleFactor, mobile: true }
  await send('Emulation.setDeviceMetricsOverride', screen)
  await send('Emulation.setTouchEmulationEnabled', { enabled: true })
  await send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  await send('Page.enable', {})
  const signIn = token && `localStorage.setItem('access-token', '"${token}"');`
  await send('Page.addScriptToEvaluateOnNewDocument', { source: signIn + script })
  await send('Page.navigate', { url })

  /** Runs a function in the page, which knows nothing but its arguments. */
  async function run<Result, Values extends unknown[]>(
    step: (...values: Values) => Result,
    ...values: Values
  ): Promise<Awaited<Result>> {
    const expression = `(${step})(...${JSON.stringify(values)})`
    const answer = await send('Runtime.evaluate', { expression, awaitPromise: true, returnByValue: true })
    return answer.result!.value as Awaited<Result>
  }
  return {
    run,
    async until(isSo: () => boolean) {
      while (!(await run(isSo))) await new Promise(resolve => setTimeout(resolve, 200))
    },
    async close() {
      await devtools.send('Target.disposeBrowserContext', { browserContextId })
      await devtools.detach()
    },
  }
}

/** Marks the moment at which something has been painted. */
const markWhenSeen = (selector: string) => `{
  const watch = () => {
    if (!document.querySelector('${selector}')) return requestAnimationFrame(watch)
    // The next thing that the browser does after this frame, whatever else is waiting.
    scheduler.postTask(() => performance.mark('seen'), { priority: 'user-blocking' })
  }
  requestAnimationFrame(watch)
}`

/** From the request for a page until something on it can be seen, as the page's own clock tells. */
export async function timeToSee(browser: Browser, url: string, selector: string, token?: string) {
  const times = []
  for (let round = 0; round < 11; round++) {
    const { run, until, close } = await openUnwatched(browser, url, { token, script: markWhenSeen(selector) })
    await until(() => performance.getEntriesByName('seen').length > 0)
    times.push(await run(() => performance.getEntriesByName('seen')[0].startTime))
    await close()
  }
  return median(times)
}
