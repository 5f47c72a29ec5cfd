import type { ApiKey, ReplyOf } from '../src/api'
import { begin, findByMobile } from './account/accounts'
import type { Call, CallOf } from './answer'
import type { Buyer } from './buyer'
import { answerOf, routeOf } from './routes'
import { World } from './world'

/** A world of one's own without a server, for tests of what is in it. */
export function newWorld() {
  const world = new World(
    () => {},
    async () => {},
    () => {},
  )
  begin(world)
  return world
}

/** By default the buyer who has bought for a year. */
export const buyerOf = (world: World, mobile = '13800000001') => findByMobile(world, mobile)!

/** The sandbox leaves nothing out. */
type Whole<Value> = Value extends (infer Row)[]
  ? Whole<Row>[]
  : Value extends object
    ? { [Name in keyof Value]-?: Whole<NonNullable<Value[Name]>> }
    : Value

type Sent<Key extends ApiKey> = Partial<Pick<CallOf<Key>, 'body' | 'query' | 'files'>> & { path?: string[] }

/** Asks as the app does, but without HTTP. A refusal is thrown: `expect(ask(…)).rejects.toThrow('库存不足')`. */
export async function ask<Key extends ApiKey>(buyer: Buyer, key: Key, sent: Sent<Key> = {}) {
  const call = { world: buyer.world, buyer, token: '', files: [], query: {}, path: [], body: undefined }
  return (await answerOf(routeOf(key)!)({ ...call, ...sent } as Call)) as Whole<ReplyOf<Key>>
}
