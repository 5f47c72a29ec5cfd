import { reactive } from 'vue'
import { onPullDownRefresh, onRetry, onShow } from '@/shell'
import { refusalOf } from './request'

/** Something that a page has loaded, or will have. */
export interface Load<Content, Values extends unknown[] = unknown[]> {
  /** Stays while it is loaded again with the same values, and when that fails. */
  content?: Content
  /** There is nothing to show yet, but it is on its way. */
  waiting: boolean
  /** Why there is nothing, if the back end has said so. */
  refusal?: string
  /** Asks for what these values stand for. What others stood for goes at once. */
  load(...values: Values): Promise<void>
  /** Asks again, with the values of last time. */
  reload(): Promise<void>
}

/**
 * One record, or whatever else a call gives: `const article = useLoad(async () => (await $http(…)).data)`. `Loaded`
 * draws it. Only the answer to the latest call counts. A `call` without parameters is made when the page shows, unless
 * the page has made it itself; one with parameters waits for `load`. What has failed is asked for again when the page
 * next shows or is pulled down, and with anything else that the user tries again.
 */
export function useLoad<Content, Values extends unknown[]>(call: (...values: Values) => Promise<Content>) {
  const loaded = reactive({ content: undefined, waiting: true, load, reload }) as Load<Content, Values>
  let wanted = call.length ? undefined : ([] as unknown[] as Values)
  let latest = 0
  let hasFailed = false

  async function load(...values: Values) {
    const mine = ++latest
    if (JSON.stringify(values) !== JSON.stringify(wanted)) loaded.content = undefined
    wanted = values
    hasFailed = false
    loaded.refusal = undefined
    loaded.waiting = loaded.content === undefined
    try {
      const content = await call(...values)
      if (mine === latest) loaded.content = content
    } catch (failure) {
      if (mine === latest) {
        hasFailed = true
        loaded.refusal = refusalOf(failure)
      }
      throw failure
    } finally {
      if (mine === latest) loaded.waiting = false
    }
  }

  async function reload() {
    if (wanted) await load(...wanted)
  }

  async function askIfMissing() {
    // The page's own hooks come first.
    await Promise.resolve()
    const isMissing = !loaded.waiting && loaded.content === undefined
    if (!latest || hasFailed || isMissing) await reload()
  }
  onShow(askIfMissing)
  onPullDownRefresh(askIfMissing)
  onRetry(askIfMissing)

  return loaded
}
