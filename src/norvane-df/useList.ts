import { reactive } from 'vue'
import type { PageQuery } from '@/api'
import { refusalOf } from './request'
import {
  conactPageParams,
  initPage,
  newPageState,
  validatePage,
  type ListEnd,
  type PageReply,
  type PageState,
} from './utils/page'

export type RowOf<Reply extends PageReply> = NonNullable<Reply['rows']>[number]

export type ListOptions<Row, Query> = KeyOption<Row> & {
  pageSize?: number
  endsBy?: ListEnd
  /** What is searched for. It is noted down at each reload, so that all pages belong to one search. */
  query?: () => Query
  /** The rows also stay until those of another query are there, and a reload with the same one brings as many. */
  keepsRows?: boolean
}

/**
 * What a row is known by: its `id`, unless told otherwise. Rows without an `id` have to tell; an empty text says that
 * nothing tells them apart. (The compiler looks at this before it knows the rows.)
 */
type KeyOption<Row> = unknown extends Row
  ? { key?: string }
  : [Row] extends [{ id?: unknown }]
    ? { key?: keyof Row & string }
    : { key: (keyof Row & string) | '' }

/** Rows without an `id` need the option `key`, all others can do without options. */
type RequiredWithoutId<Options> = {} extends Options ? [options?: Options] : [options: Options]

export interface List<Row, Reply = unknown, Query = unknown> {
  rows: Row[]
  state: PageState & { failed: boolean; refusal?: string }
  /** The latest reply, for what it tells beside its rows. */
  reply?: Reply
  /** What the rows were found with. */
  query?: Query
  /** The rows could not be brought up to date. Whoever asks for single ones says so himself. */
  outdated?: boolean
  keyOf(row: Row): string | undefined
  /** Loads the next page, or again the one that failed. Does nothing while a page is on its way or after the last. */
  loadMore(): Promise<void>
  /**
   * Starts again with the first page. The rows stay until it is there, also when it fails; those that were found with
   * another query go at once, and with `clear` all do.
   */
  reload(options?: { clear?: boolean }): Promise<void>
  /**
   * Asks again for all rows that are there, in one call, so that the user keeps his place. With `quiet`, something else
   * is to be read meanwhile.
   */
  renew(options?: { quiet?: boolean }): Promise<void>
  /** Does again what should have brought the rows that are there up to date, and has failed. */
  catchUp(): Promise<void> | undefined
  /** Puts a row in the place of the one with its key. */
  replace(row: Row): void
  /** Takes out the rows with these keys, and has the back end fill the gap. */
  remove(...keys: unknown[]): Promise<void>
  /** Shows these rows as all that there are. */
  setAll(rows: Row[]): void
}

/** What remains of a value when it is sent. */
const sent = <Value>(value: Value): Value => JSON.parse(JSON.stringify(value))
const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other)

/**
 * The rows of a list that is loaded page by page. `PagedList` draws them, and asks for them. Only the answer to the
 * latest call counts, and rows that are there already don't come twice.
 */
export function useList<Reply extends PageReply, Query extends object>(
  load: (page: PageQuery, query: Query, quiet: boolean) => Promise<Reply>,
  ...[options]: RequiredWithoutId<ListOptions<RowOf<Reply>, Query>>
): List<RowOf<Reply>, Reply, Query> {
  type Row = RowOf<Reply>
  const {
    pageSize = 20,
    key = 'id',
    endsBy,
    query = () => ({}) as Query,
    keepsRows = false,
  }: Partial<ListOptions<unknown, Query>> = options ?? {}
  const state: List<Row>['state'] = reactive({ ...newPageState(pageSize), failed: false })
  const rows = reactive<Row[]>([]) as Row[]
  const methods = { keyOf, loadMore, reload, renew, catchUp, replace, remove, setAll }
  const list = reactive({ rows, state, ...methods }) as List<Row, Reply, Query>
  let latest = 0
  /** The reload that is under way, and the one that has failed and left outdated rows. */
  let renewing: (() => Promise<void>) | undefined
  let owed: () => Promise<void> = renew
  /** Rows that have changed since the reload under way was sent: its answer still tells how they were before. */
  let changed: Row[] = []

  function keyOf(row: Row) {
    const value = (row as Record<string, unknown>)[key] ?? ''
    return value === '' ? undefined : String(value)
  }

  /** Rows without a key can't be told apart, so they all count. */
  function newOnes(among: Row[]) {
    const known = new Set(rows.map(keyOf))
    return among.filter(row => {
      const own = keyOf(row)
      const isNew = own === undefined || !known.has(own)
      known.add(own)
      return isNew
    })
  }

  /**
   * Asks for the page after those that `next` counts. What is shown changes only when it is there. Tells whether it was
   * still wanted then. `renews` is the step that starts again with it.
   */
  async function ask(next: PageState, search: Query, renews?: () => Promise<void>, quiet = false) {
    const page = conactPageParams(next, {})
    if (!page) return
    const mine = ++latest
    renewing = renews
    changed = []
    Object.assign(state, { loadMoreStatus: 'loading', failed: false, refusal: undefined })
    try {
      const reply = await load(page, search, quiet)
      if (mine !== latest) return
      if (renews) {
        rows.length = 0
        list.outdated = false
      }
      rows.push(...newOnes(reply.rows ?? []))
      changed.forEach(put)
      validatePage(next, reply, endsBy)
      Object.assign(state, next)
      Object.assign(list, { reply, query: search })
      return true
    } catch (error) {
      if (mine !== latest) return
      const staysAsItWas = renews !== undefined && rows.length > 0
      if (staysAsItWas) {
        // By then the user may have gone on in what was there.
        owed = isSame(search, list.query) ? renew : renews
        list.outdated = true
      }
      Object.assign(state, {
        loadMoreStatus: state.isPageEnd ? 'nomore' : 'loadmore',
        failed: !staysAsItWas,
        refusal: refusalOf(error),
      })
      throw error
    } finally {
      if (mine === latest) renewing = undefined
    }
  }

  async function loadMore() {
    const { pageParams, loadMoreStatus, isPageEnd } = state
    if (list.query) await ask({ pageParams: { ...pageParams }, loadMoreStatus, isPageEnd }, list.query)
    else if (loadMoreStatus === 'loadmore') await reload()
  }

  async function reload({ clear = false } = {}): Promise<void> {
    const search = sent(query())
    const isOther = !isSame(search, list.query)
    if (keepsRows && !isOther && !clear) return renew()
    if (clear || (isOther && !(keepsRows && rows.length))) {
      rows.length = 0
      initPage(state, pageSize)
      Object.assign(list, { reply: undefined, query: undefined, outdated: false })
    }
    await ask(newPageState(pageSize), search, reload)
  }

  async function renew({ quiet = false } = {}): Promise<void> {
    if (!list.query) return reload()
    const pages = Math.max(1, Math.ceil(rows.length / pageSize))
    const isLatest = await ask(newPageState(pageSize * pages), list.query, renew, quiet)
    // From here on pages are of the usual size again. A row that comes twice is left out.
    if (isLatest) state.pageParams = { pageSize, pageNum: Math.max(1, Math.floor(rows.length / pageSize)) }
  }

  function catchUp() {
    return list.outdated && !renewing ? owed() : undefined
  }

  function replace(row: Row) {
    put(row)
    if (renewing) changed.push(row)
  }

  function put(row: Row) {
    const place = rows.findIndex(old => keyOf(old) === keyOf(row))
    if (place >= 0 && keyOf(row)) rows[place] = row
  }

  async function remove(...keys: unknown[]) {
    const gone = new Set<string | undefined>(keys.map(String))
    const rest = rows.filter(row => !gone.has(keyOf(row)))
    const isKnown = rest.length < rows.length
    rows.splice(0, Infinity, ...rest)
    // The answer that is on its way may still hold them.
    if (renewing) return renewing()
    if (!isKnown || state.isPageEnd) return
    initPage(state, pageSize)
    state.pageParams.pageNum = Math.max(0, Math.ceil(rest.length / pageSize) - 1)
    await loadMore()
  }

  function setAll(all: Row[]) {
    latest += 1
    renewing = undefined
    list.outdated = false
    rows.splice(0, Infinity, ...all)
    Object.assign(state, { isPageEnd: true, loadMoreStatus: 'nomore', failed: false })
  }

  return list
}
