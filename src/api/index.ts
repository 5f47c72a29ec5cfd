import * as account from './account'
import * as campaigns from './campaigns'
import * as classify from './classify'
import * as conversations from './conversations'
import type { ApiEntry } from './entry'
import * as framework from './framework'
import * as home from './home'
import * as live from './live'
import * as markets from './markets'
import * as member from './member'
import * as orders from './orders'
import * as purchase from './purchase'
import * as raffles from './raffles'
import * as secondhand from './secondhand'
import { sellerOrders } from './secondhandSeller'

export type * from './entry'

/** Every back-end call of the app, by namespace. */
export const api = {
  ...account,
  ...campaigns,
  ...classify,
  ...conversations,
  ...home,
  ...live,
  ...markets,
  ...member,
  ...orders,
  ...purchase,
  ...raffles,
  ...secondhand,
  ...sellerOrders,
  ...framework,
}

type Catalogue = typeof api

type KeysOf<Node, Prefix extends string = ''> = {
  [Name in keyof Node & string]: Node[Name] extends { url: string }
    ? `${Prefix}${Name}`
    : KeysOf<Node[Name], `${Prefix}${Name}.`>
}[keyof Node & string]

/** The key of a call: "order.orderDetail", or the bare name of a call without a namespace. */
export type ApiKey = KeysOf<Catalogue>

/** The entry of a key in types. */
export type EntryOf<Key extends ApiKey> = Key extends `${infer Space}.${infer Name}`
  ? Space extends keyof Catalogue
    ? Name extends keyof Catalogue[Space]
      ? Catalogue[Space][Name]
      : never
    : never
  : Key extends keyof Catalogue
    ? Catalogue[Key]
    : never

/** What a call answers. */
export type ReplyOf<Key extends ApiKey> = NonNullable<EntryOf<Key>['reply']>

/** What `$http` takes after the key. */
export type ArgumentsOf<Key extends ApiKey> = [...ValuesOf<Key>, ...Toasts]

/** What a call sends. Whatever holds nothing that is required may be left out. */
export type ValuesOf<Key extends ApiKey> = Values<
  NonNullable<EntryOf<Key>['data']>,
  NonNullable<EntryOf<Key>['params']>,
  NonNullable<EntryOf<Key>['path']>
>

type Values<Data, Params, Path> = Path extends []
  ? {} extends Params
    ? {} extends Data
      ? [data?: Data, params?: Params, pathVar?: Path]
      : [data: Data, params?: Params, pathVar?: Path]
    : [data: Data, params: Params, pathVar?: Path]
  : [data: Data, params: Params, pathVar: Path]

type Toasts = [toastBefore?: string | false, toastAfter?: boolean | 'never']

/** The entry of a key, or nothing when the catalogue holds none. */
export function findEntry(key: string): ApiEntry | undefined {
  let node: unknown = api
  for (const name of key.split('.')) {
    node = Object.hasOwn(Object(node), name) ? (node as Record<string, unknown>)[name] : undefined
  }
  return isEntry(node) ? node : undefined
}

/** Every key with its entry. */
export function allEntries(): [ApiKey, ApiEntry][] {
  return Object.entries(api).flatMap(([space, node]) =>
    isEntry(node)
      ? [[space, node] as [ApiKey, ApiEntry]]
      : Object.entries(node).map(([name, entry]) => [`${space}.${name}`, entry] as [ApiKey, ApiEntry]),
  )
}

const isEntry = (node: unknown): node is ApiEntry => typeof (node as ApiEntry | undefined)?.url === 'string'
