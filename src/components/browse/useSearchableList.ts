import type { PageQuery } from '@/api'
import { useList, type ListOptions, type RowOf } from '@/norvane-df/useList'
import type { PageReply } from '@/norvane-df/utils/page'
import { isNarrow, type FilterForm } from './filters'
import { unsorted, type Sorting } from './sorting'

type Options<Row, Query> = Omit<ListOptions<Row, Query>, 'query'> & {
  /** What is searched for at first. */
  wanted: Query
  /** What its drawer can set. */
  filter?: FilterForm<Partial<Query>>
  /** Brings the user to the first row. */
  toStart?: () => void
}

/**
 * A list that the user narrows down and sorts. Whatever has a say in it, such as a bar, chips or a drawer, writes into
 * `wanted` and `sorting`. A change counts from the next start on; `restart(change)` makes one and starts.
 *
 * With a `filter` it knows whether that keeps rows out (`isFiltered()`), or that or the words do (`isNarrowed()`).
 * `clear()` gives both up, and `showAll()` then starts.
 */
export function useSearchableList<Reply extends PageReply, Query extends object>(
  load: (page: PageQuery, query: Query) => Promise<Reply>,
  { wanted, filter, toStart, ...options }: Options<RowOf<Reply>, Query>,
) {
  // Whether these rows need a key, the compiler has looked at where the options were written.
  const list = useList(load, ...([{ ...options, query }] as never))
  const search = Object.assign(list, {
    wanted: { ...wanted },
    sorting: unsorted as Sorting<Query>,
    restart,
    isFiltered,
    isNarrowed,
    clear,
    showAll,
  })

  function query(): Query {
    return { ...search.wanted, ...search.sorting.order }
  }

  function restart(change: Partial<Query> = {}) {
    Object.assign(search.wanted, change)
    toStart?.()
    return list.reload()
  }

  function isFiltered() {
    return filter !== undefined && isNarrow(filter, search.wanted)
  }

  function isNarrowed() {
    return isFiltered() || Boolean((search.wanted as { words?: string }).words)
  }

  function clear() {
    Object.assign(search.wanted, filter?.empty, 'words' in wanted && { words: '' })
  }

  function showAll() {
    clear()
    return restart()
  }

  return search
}
