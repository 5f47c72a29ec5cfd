import type { Browser } from 'playwright-core'
import { phone } from '../browser'
import { buyerScript } from './buyer'
import { openUnwatched } from './devtools'
import { ownTasks } from './ownWork'

/** The browser's processor is slowed down, so that this machine is as slow as a shopkeeper's phone. */
export const slowdown = 4

/** What a phone gets in a village: 150 ms to the server and back, and 1.6 Mbit a second. */
export const villageLine = { latency: 150, downloadThroughput: 200_000, uploadThroughput: 100_000 }

/** Milliseconds after which something that doesn't happen ends the bench. */
const patience = 60_000

/** Milliseconds in which a new window of the browser loads hundreds of files for its own controls. */
const rest = 1000

/** Nobody is quicker: a tap that is counts as a second one. */
const pause = () => new Promise(resolve => setTimeout(resolve, 350))

interface Start {
  url?: string
  /** The page to open, as the browser's address has it: "/#/pages/…". */
  at?: string
  signedIn?: boolean
  /** As fast as this machine when it isn't given. */
  line?: typeof villageLine
  /** Runs in the page before its own code. */
  script?: string
}

/** The way to open slow phones, one after the other. */
export const phonesOn =
  (browser: Browser, server: string, token: string) =>
  async ({ url = server, at = '', signedIn = true, line, script = '' }: Start = {}) => {
    const { send, next, close } = await openUnwatched(browser)
    const { width, height } = phone.viewport
    const screen = { width, height, deviceScaleFactor: phone.deviceScaleFactor, mobile: true }
    await send('Emulation.setDeviceMetricsOverride', screen)
    await send('Emulation.setTouchEmulationEnabled', { enabled: true })
    await send('Emulation.setCPUThrottlingRate', { rate: slowdown })
    if (line) {
      await send('Network.enable')
      await send('Network.emulateNetworkConditions', { offline: false, ...line })
    }
    await send('Page.enable')
    const signIn = signedIn ? `localStorage.setItem('access-token', '"${token}"')` : ''
    await send('Page.addScriptToEvaluateOnNewDocument', { source: `${buyerScript}\n${signIn}\n${script}` })
    await new Promise(resolve => setTimeout(resolve, rest))
    // Until then the page before it would answer.
    const arrival = next('Page.frameNavigated')
    await send('Page.navigate', { url: url + at })
    await arrival

    /** Runs a function in the page, which knows nothing but its arguments. */
    async function run<Result, Values extends unknown[]>(
      step: (...values: Values) => Result,
      ...values: Values
    ): Promise<Awaited<Result>> {
      const expression = `(${step})(...${JSON.stringify(values)})`
      const answer = await send('Runtime.evaluate', { expression, awaitPromise: true, returnByValue: true })
      if (answer.exceptionDetails) throw new Error(answer.exceptionDetails.exception?.description)
      return answer.result!.value as Awaited<Result>
    }

    async function until<Values extends unknown[]>(isSo: (...values: Values) => boolean, ...values: Values) {
      const end = Date.now() + patience
      while (!(await run(isSo, ...values))) {
        if (Date.now() > end) throw new Error(`In vain: ${isSo} ${values}`)
        await new Promise(resolve => setTimeout(resolve, 200))
      }
    }

    return {
      run,
      until,
      close,

      /** Waits for a text, for something of this name or of this selector. */
      see: (what: string) => until(wanted => buyer.sees(wanted).length > 0, what),

      /** Milliseconds from a tap until what it leads to shows, less the wait for answers from an address. */
      async tap(on: string, to?: string, address?: string) {
        const time = await run((...names) => buyer.tap(...names), on, to, address)
        await pause()
        return time
      },

      /** Milliseconds of the app's own work for a step in the page: its longest task, and all of them. */
      async work<Values extends unknown[]>(step: (...values: Values) => unknown, ...values: Values) {
        const tasks = await ownTasks(browser, () => run(step, ...values))
        await pause()
        return { longest: Math.max(...tasks), total: tasks.reduce((sum, task) => sum + task) }
      },

      /** Milliseconds from a message that somebody sends until what it brings shows. */
      async fromBroker(send: () => Promise<unknown>, brings: string) {
        const shown = run(async what => {
          while (!buyer.sees(what).length) await buyer.painted()
          await buyer.painted()
          return performance.timeOrigin + performance.now()
        }, brings)
        const start = performance.timeOrigin + performance.now()
        await send()
        return (await shown) - start
      },

      /** How many objects the page holds. What the browser keeps of its code, to run it quicker, isn't among them. */
      async countObjects() {
        await send('HeapProfiler.collectGarbage')
        const { result } = await send('Runtime.evaluate', { expression: 'Object.prototype' })
        const { objects } = await send('Runtime.queryObjects', { prototypeObjectId: result!.objectId })
        const functionDeclaration = 'function () { return this.length }'
        const found = { objectId: objects!.objectId, functionDeclaration, returnByValue: true }
        const count = (await send('Runtime.callFunctionOn', found)).result!.value as number
        await send('Runtime.releaseObject', { objectId: objects!.objectId })
        return count
      },
    }
  }

export type OpenPhone = ReturnType<typeof phonesOn>
