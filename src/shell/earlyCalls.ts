import { whenIdle } from './idle'
import { storage } from './storage'

/**
 * The calls that a start waits for leave before any code of the app is there: the script in `index.html` sends those of
 * the last start, and the app takes the requests over.
 */
interface EarlyCalls {
  token: string
  /** By their addresses. */
  requests: Map<string, XMLHttpRequest>
}

const { earlyCalls } = globalThis as { earlyCalls?: EarlyCalls }

const key = 'early-calls'
storage.spare(key)

/** Addresses and headers, as the script sends them. */
let calls: [address: string, header: Record<string, string>][] | undefined = []
let isLoggedIn = false

/** A request that is under way or has been answered already. It counts once, for the same login, while the app starts. */
export function takeEarlyCall(address: string, header: Record<string, string>): XMLHttpRequest | undefined {
  if (!calls) return
  const { Authorization, ...others } = header
  calls.push([address, others])
  isLoggedIn ||= Boolean(Authorization)
  if (!earlyCalls || earlyCalls.token !== Authorization) return
  const request = earlyCalls.requests.get(address)
  earlyCalls.requests.delete(address)
  const hasFailed = request?.readyState === XMLHttpRequest.DONE && !request.status
  // The phone may have been put away before the app's code was there.
  const isOld = Date.now() - performance.timeOrigin > 60_000
  return hasFailed || isOld ? undefined : request
}

/** The first page is about to open: what has been asked for until now is asked for early the next time. Without a login that is too little. */
export function keepEarlyCalls() {
  const asked = calls
  calls = undefined
  if (isLoggedIn) whenIdle(() => storage.set(key, asked))
}
