import { randomBytes } from 'node:crypto'
import { LiveRoomMessageType as Type } from '../../src/api/records/live'
import { sessions } from '../account/accounts'
import type { Buyer } from '../buyer'
import { minute, now } from '../clock'
import { worldState, type World } from '../world'
import { goOn } from './goOn'
import { tellOf, topicOf, type LiveShow } from './shows'

interface Watcher {
  buyer: Buyer
  /** The access token of the log-in, with which the right to listen ends. */
  login: string
  show: LiveShow
  isThere: boolean
}

/** Who may hear the messages of a show, by the token for them. */
const watchers = worldState('liveWatchers', () => new Map<string, Watcher>())

export function admit(buyer: Buyer, login: string, show: LiveShow): string {
  const token = randomBytes(24).toString('base64url')
  watchers(buyer.world).set(token, { buyer, login, show, isThere: false })
  return token
}

const watcherOf = (world: World, token: string) => {
  const watcher = watchers(world).get(token)
  return watcher && sessions(world).get(watcher.login) === watcher.buyer ? watcher : undefined
}

/** The messages that a token opens. */
export function topicsFor(world: World, token: string): string[] {
  const watcher = watcherOf(world, token)
  return watcher ? [topicOf(watcher.show)] : []
}

export function joinShow(world: World, token: string) {
  const watcher = watcherOf(world, token)
  if (!watcher) return
  const { buyer, show } = watcher
  watcher.isThere = true
  tellOf(world, show, Type.sys_user_join, { userNick: buyer.user.phonenumber })
  goOn(buyer, show, () => thoseAt(world, show).length > 0)
}

export function leaveShow(world: World, token: string) {
  const watcher = watchers(world).get(token)
  if (!watcher?.isThere) return
  watcher.isThere = false
  tellOf(world, watcher.show, Type.sys_user_leave, { userNick: watcher.buyer.user.phonenumber })
}

export const thoseAt = (world: World, show: LiveShow) =>
  [...watchers(world).values()].filter(watcher => watcher.isThere && watcher.show === show)

/** The buyers of the sandbox, and a crowd that swells and shrinks. */
export const countWatchers = (world: World, show: LiveShow) =>
  thoseAt(world, show).length + 126 + Math.round(30 * Math.sin(now(world) / (2 * minute)))
