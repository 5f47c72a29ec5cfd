import { findPage, type PagePath, type PageValues, type PlainPath } from './table'

/** A page with the values that it is opened with. */
export type Target = { [Path in PagePath]: TargetAt<Path, PageValues[Path]> }[PagePath]

type TargetAt<Path, Values> = [NamesIn<Values>] extends [never]
  ? { path: Path; query?: undefined }
  : {} extends Values
    ? { path: Path; query?: Values }
    : { path: Path; query: Values }

/**
 * The same, or the path alone of a page that needs no values. For the type of an optional prop these are too many: take
 * `PlainPath`, and a function for any other page.
 */
export type PageRoute = Target | PlainPath

/**
 * What arrives of the values: texts, "1" or "0" for yes or no, and records and lists as they were sent. Any may be
 * missing, as links come from outside.
 */
export type Query<Path extends PagePath> = {
  [Name in NamesIn<PageValues[Path]>]?: Arrived<ValueIn<PageValues[Path], Name>>
}

// A page can be opened in several ways, and a part of pages belongs to several.
type NamesIn<Values> = Values extends unknown ? keyof Values : never
type ValueIn<Values, Name> = Values extends unknown
  ? Name extends keyof Values
    ? Values[Name]
    : never
  : never
type Arrived<Value> = Value extends boolean
  ? '0' | '1'
  : Value extends string | number
    ? `${Value}`
    : NonNullable<Value>

/**
 * A route with its query, encoded once. Values that hold records or lists travel together,
 * as the JSON text of the whole query under the key `query`.
 */
export function buildRoute(path: string, query: object = {}): string {
  const given = Object.entries(query)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => [name, typeof value === 'boolean' ? Number(value) : value])
  if (!given.length) return path
  const structured = given.some(([, value]) => typeof value === 'object')
  const pairs = structured ? [['query', JSON.stringify(Object.fromEntries(given))]] : given
  return `${path}?${pairs.map(([key, value]) => `${key}=${encodeURIComponent(String(value))}`).join('&')}`
}

/** The path and the values of a route; the reverse of `buildRoute`, but that whatever is no record or list is a text. */
export function parseRoute(route: string): { path: string; query: Record<string, unknown> } {
  const mark = route.indexOf('?')
  if (mark < 0) return { path: route, query: {} }
  const query: Record<string, string> = {}
  for (const pair of route.slice(mark + 1).split('&')) {
    const equals = pair.indexOf('=')
    const key = equals < 0 ? pair : pair.slice(0, equals)
    if (key) query[key] = equals < 0 ? '' : decode(pair.slice(equals + 1))
  }
  return { path: route.slice(0, mark), query: recordsIn(query.query) ?? query }
}

function recordsIn(text = ''): Record<string, unknown> | undefined {
  try {
    const record: unknown = JSON.parse(text)
    if (!record || typeof record !== 'object') return
    return Object.fromEntries(
      Object.entries(record).map(([name, value]) => [
        name,
        typeof value === 'object' ? value : String(value),
      ]),
    )
  } catch {
    return undefined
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
