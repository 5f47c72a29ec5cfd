import { allEntries, type ApiEntry } from '../src/api'
import { annexUpload } from '../src/api/annex'
import { refuse, type Answers, type Call, type CallKey } from './answer'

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

/** The answers of every area, by the name of its file. */
export const areas = import.meta.glob<Answers>(['./answers/*.ts', '!./answers/*.test.ts'], {
  eager: true,
  import: 'answers',
})

type AnyAnswer = (call: Call) => object | Promise<object>

const answers = new Map(
  Object.values(areas).flatMap(area =>
    Object.entries(area).map(([key, answer]) => [routeOf(key), answer as AnyAnswer]),
  ),
)

export const answerOf = (route: Route): AnyAnswer =>
  answers.get(route) ?? (() => refuse(`The sandbox doesn't answer ${route.keys.join(', ')} yet.`))
