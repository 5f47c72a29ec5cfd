import { findPage, type PagePath } from './table'

/** The path of a page, with or without values. For the type of an optional prop these are too many: take `PagePath`. */
export type PageRoute = PagePath | `${PagePath}?${string}`

/** The values that a page is opened with. They arrive as texts. */
export type Query = Record<string, string>

/**
 * A route with its query, encoded once. Values that hold records or lists travel together,
 * as the JSON text of the whole query under the key `query`.
 */
export function buildRoute(path: string, query: Record<string, unknown> = {}): string {
  const given = Object.entries(query).filter(([, value]) => value !== undefined && value !== null)
  if (!given.length) return path
  const structured = given.some(([, value]) => typeof value === 'object')
  const pairs = structured ? [['query', JSON.stringify(query)]] : given
  const text = pairs.map(([key, value]) => `${key}=${encodeURIComponent(String(value))}`).join('&')
  return path + (path.includes('?') ? '&' : '?') + text
}

/** The path and the load options of a route; the reverse of `buildRoute`. */
export function parseRoute(route: string): { path: string; query: Query } {
  const mark = route.indexOf('?')
  if (mark < 0) return { path: route, query: {} }
  const query: Query = {}
  for (const pair of route.slice(mark + 1).split('&')) {
    const equals = pair.indexOf('=')
    const key = equals < 0 ? pair : pair.slice(0, equals)
    if (key) query[key] = equals < 0 ? '' : decode(pair.slice(equals + 1))
  }
  return { path: route.slice(0, mark), query }
}

/** The query with the structure that `buildRoute` was given. */
export function structuredQuery(query: Query): Record<string, unknown> {
  if (!query.query) return query
  try {
    const record: unknown = JSON.parse(query.query)
    return record && typeof record === 'object' ? (record as Record<string, unknown>) : query
  } catch {
    return query
  }
}

/** Accepts "/pages/a", "pages/a" and paths relative to the page at `from`, such as "../b/index". */
export function absolutePath(path: string, from: string): string {
  if (path.startsWith('/')) return path
  if (!path.startsWith('.') && findPage('/' + path)) return '/' + path
  const steps = from.split('/').slice(0, -1)
  for (const step of path.split('/')) {
    if (step === '..') steps.pop()
    else if (step !== '.') steps.push(step)
  }
  return '/' + steps.filter(Boolean).join('/')
}

function decode(text: string) {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}
