import type { PageQuery } from '@/api'
import { useList, type ListOptions, type RowOf } from '@/norvane-df/useList'
import type { PageReply } from '@/norvane-df/utils/page'
import { unsorted, type Sorting } from './sorting'

type Options<Row, Query> = Omit<ListOptions<Row, Query>, 'query'> & {
  /** What is searched for at first. */
  wanted: Query
  /** Brings the user to the first row. */
  toStart?: () => void
}

/**
 * A list that the user narrows down and sorts. Whatever has a say in it, such as a bar, chips or a drawer, writes into
 * `wanted` and `sorting`. A change counts from the next start on; `restart(change)` makes one and starts.
 */
export function useSearchableList<Reply extends PageReply, Query extends object>(
  load: (page: PageQuery, query: Query) => Promise<Reply>,
  { wanted, toStart, ...options }: Options<RowOf<Reply>, Query>,
) {
  // Whether these rows need a key, the compiler has looked at where the options were written.
  const list = useList(load, ...([{ ...options, query }] as never))
  const search = Object.assign(list, { wanted: { ...wanted }, sorting: unsorted as Sorting<Query>, restart })

  function query(): Query {
    return { ...search.wanted, ...search.sorting.order }
  }

  function restart(change: Partial<Query> = {}) {
    Object.assign(search.wanted, change)
    toStart?.()
    return list.reload()
  }

  return search
}
