import type { Browser } from 'playwright-core'
import { phone } from '../browser'
import { openUnwatched } from './devtools'
import { ownTasks } from './ownWork'

/** The browser's processor is slowed down, so that this machine is as slow as a shopkeeper's phone. */
export const slowdown = 4

/** Milliseconds after which something that doesn't happen ends the bench. */
const patience = 60_000

/** In the page: what shows this text, or is named by it, on the app's page that is open. */
function findShown(text: string): HTMLElement | null {
  const ways = [`text()[normalize-space()="${text}"]`, `@aria-label="${text}"`, `@placeholder="${text}"`]
  const open = document.querySelector('.page:not(.covered)') ?? document
  const found = document.evaluate(
    `.//*[${ways.join(' or ')}]`,
    open,
    null,
    XPathResult.ANY_UNORDERED_NODE_TYPE,
  )
  return found.singleNodeValue as HTMLElement | null
}

interface Start {
  url?: string
  /** The page to open, as the browser's address has it: "/#/pages/…". */
  at?: string
  signedIn?: boolean
  /** Runs in the page before its own code. */
  script?: string
}

/** The way to open slow phones, one after the other. */
export const phonesOn =
  (browser: Browser, server: string, token: string) =>
  async ({ url = server, at = '', signedIn = true, script = '' }: Start = {}) => {
    const { send, next, close } = await openUnwatched(browser)
    const { width, height } = phone.viewport
    const screen = { width, height, deviceScaleFactor: phone.deviceScaleFactor, mobile: true }
    await send('Emulation.setDeviceMetricsOverride', screen)
    await send('Emulation.setTouchEmulationEnabled', { enabled: true })
    await send('Emulation.setCPUThrottlingRate', { rate: slowdown })
    await send('Page.enable')
    const signIn = signedIn ? `localStorage.setItem('access-token', '"${token}"')` : ''
    await send('Page.addScriptToEvaluateOnNewDocument', { source: `${findShown}\n${signIn}\n${script}` })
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

      /** Waits for a text, or for something of this name. */
      see: (text: string) => until(shown => Boolean(findShown(shown)), text),

      /** Milliseconds from a tap on something until what it leads to has been painted. */
      timeFromTap: (on: string, to: string) =>
        run(
          async (tapped, seen, limit) => {
            const painted = () => new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))
            const target = findShown(tapped)!
            const { left: clientX, top: clientY } = target.getBoundingClientRect()
            const start = performance.now()
            target.dispatchEvent(new MouseEvent('click', { bubbles: true, clientX, clientY }))
            while (!findShown(seen)) {
              if (performance.now() - start > limit) throw new Error(`"${tapped}" doesn't lead to "${seen}".`)
              await painted()
            }
            await painted()
            return performance.now() - start
          },
          on,
          to,
          patience,
        ),

      /** Milliseconds of the app's own work while something happens: the longest task, and all of them. */
      async work(action: () => Promise<unknown>) {
        const tasks = await ownTasks(browser, action)
        return { longest: Math.max(...tasks), total: tasks.reduce((sum, task) => sum + task) }
      },

      /** Milliseconds from a tap on the first thing whose name begins so until it has been painted, twelve times. */
      tapTimes: (label: string) =>
        run(async begin => {
          const painted = () => new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))
          const times: number[] = []
          for (let round = 0; round < 12; round++) {
            const target = document.querySelector<HTMLElement>(
              `.page:not(.covered) [aria-label^="${begin}"]`,
            )!
            const start = performance.now()
            target.click()
            await painted()
            times.push(performance.now() - start)
            // What a tap leads to later isn't to count for the next one.
            await new Promise(resolve => setTimeout(resolve, 300))
          }
          return times
        }, label),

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
