import { routeOf, type Route } from './routes'
import { state, type World } from './world'

/** How a call can be made to fail. "slow" answers as ever, but late. */
export const failureKinds = [
  'no answer',
  'HTTP 401',
  'HTTP 500',
  'code 0',
  'code -1',
  'not JSON',
  'slow',
] as const

export type FailureKind = (typeof failureKinds)[number]

export interface Failure {
  how: FailureKind
  /** How many calls fail; all until the next reset when it isn't given. */
  times?: number
  /** Milliseconds that "slow" waits. */
  ms?: number
  msg?: string
}

const planned = state((_: World) => new Map<Route, Failure & { times: number }>())

export function planFailure(world: World, key: string, failure: Failure) {
  const route = routeOf(key)
  if (!route) throw new Error(`The catalogue has no key ${key}.`)
  if (!failureKinds.includes(failure.how)) throw new Error(`Calls can fail by ${failureKinds.join(', ')}.`)
  planned(world).set(route, { ...failure, times: failure.times ?? Infinity })
}

/** The failure that the next call to an endpoint meets, counted as met. */
export function takeFailure(world: World, route: Route): Failure | undefined {
  const failure = planned(world).get(route)
  if (failure && --failure.times <= 0) planned(world).delete(route)
  return failure
}
