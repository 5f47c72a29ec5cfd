import { setTimeout as wait } from 'node:timers/promises'
import { paged } from './answer'
import { noReply, type HttpReply } from './http'
import { routeOf, type Route } from './routes'
import { worldState, type World } from './world'

/**
 * How a call can be made to fail. "slow" answers as ever, but late; "late" does, too, and tells how things stood before;
 * with "lost answer" it has been carried out, with "early loss" it is only after a while; "nothing found" is an empty list.
 */
export const failureKinds = [
  'no answer',
  'lost answer',
  'early loss',
  'HTTP 401',
  'HTTP 413',
  'HTTP 500',
  'code 0',
  'code -1',
  'not JSON',
  'nothing found',
  'slow',
  'late',
] as const

export interface Failure {
  how: (typeof failureKinds)[number]
  /** How many calls fail; all until the next reset when it isn't given. 0 takes a failure back. */
  times?: number
  /** Milliseconds that "slow" and "late" wait, and after which the step of an "early loss" is done. */
  ms?: number
  /** What the reply says. */
  msg?: string
}

const planned = worldState('plannedFailures', () => new Map<Route, Failure & { times: number }>())

export function planFailure(world: World, key: string, failure: Failure) {
  const route = routeOf(key)
  if (!route) throw new Error(`The catalogue has no key ${key}.`)
  if (failure.times === 0) planned(world).delete(route)
  else planned(world).set(route, { ...failure, times: failure.times ?? Infinity })
}

/** What the next call to an endpoint gets in place of its answer, if it is to fail. */
export async function meetFailure(
  world: World,
  route: Route,
  answer: () => Promise<HttpReply>,
): Promise<HttpReply | undefined> {
  const failure = planned(world).get(route)
  if (!failure) return
  if (--failure.times <= 0) planned(world).delete(route)

  const { how, ms = 3000, msg = '操作失败' } = failure
  if (how === 'lost answer') await answer()
  if (how === 'early loss') void wait(ms).then(answer).catch(console.warn)
  if (how === 'slow') return void (await wait(ms))
  if (how === 'late') {
    const reply = structuredClone(await answer())
    await wait(ms)
    return reply
  }
  if (['no answer', 'lost answer', 'early loss'].includes(how)) return noReply
  if (how === 'not JSON') return { status: 200, body: '<html><body>Bad gateway</body></html>' }
  if (how === 'nothing found') return { status: 200, body: { code: 1, msg, data: [], ...paged([], {}) } }
  const [kind, code] = how.split(' ')
  return { status: kind === 'HTTP' ? Number(code) : 200, body: { code: Number(code), msg } }
}
