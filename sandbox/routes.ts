import { allEntries, type ApiEntry } from '../src/api'
import { annexUpload } from '../src/api/annex'
import type { CallKey } from './answer'

/** One endpoint, with every key that names it. */
export interface Route {
  method: string
  url: string
  auth: boolean
  keys: CallKey[]
}

const entries: [CallKey, ApiEntry][] = [...allEntries(), ['annexUpload', annexUpload]]

const byEndpoint = new Map<string, Route>()
const byKey = new Map<string, Route>()

for (const [key, { method, url, auth }] of entries) {
  const route = byEndpoint.get(`${method} ${url}`) ?? { method, url, auth, keys: [] }
  route.keys.push(key)
  byEndpoint.set(`${method} ${url}`, route)
  byKey.set(key, route)
}

/** Addresses with placeholders; the most telling first, so that "/buyer/{0}" doesn't catch its neighbours' calls. */
const patterns = [...byEndpoint.values()]
  .filter(({ url }) => url.includes('{'))
  .sort((one, other) => other.url.length - one.url.length)
  .map(route => ({ route, pattern: patternOf(route.url) }))

function patternOf(url: string) {
  const escaped = url.replace(/[.*+?^$()|[\]\\]/g, '\\$&')
  return new RegExp(`^${escaped.replace(/\{\d+\}/g, '([^/]*)')}$`)
}

export const routeOf = (key: string): Route | undefined => byKey.get(key)

/** The endpoint of an address (below the API's base) with the values of its placeholders. */
export function findRoute(method: string, path: string): { route: Route; path: string[] } | undefined {
  const exact = byEndpoint.get(`${method} ${path}`)
  if (exact) return { route: exact, path: [] }
  for (const { route, pattern } of patterns) {
    const match = route.method === method && pattern.exec(path)
    if (match) return { route, path: match.slice(1).map(decodeURIComponent) }
  }
}
