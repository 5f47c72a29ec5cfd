import type { Id, PageQuery } from '@/api'
import type { List } from '@/norvane-df/useList'

/** The latest question about each row of a list. */
const questions = new WeakMap<object, Map<string, object>>()

/**
 * Asks for one row of a list anew, by `ask` with its key. The row takes its old place, or leaves a list where it no
 * longer belongs. Of several answers about a row only the one to the latest question counts:
 *
 *     const load = (page: PageQuery, query: { userId?: number }) => $http('usedMine.getFansList', query, page)
 *     const fans = useList(load, { key: 'userId' })
 *     await renewRow(fans, userId, page => load(page, { userId }))
 */
export async function renewRow<Row>(
  list: List<Row>,
  key: Id,
  ask: (page: PageQuery) => Promise<{ rows?: Row[] | null }>,
) {
  const { query } = list
  const latest = questions.get(list) ?? new Map<string, object>()
  const mine = {}
  questions.set(list, latest.set(String(key), mine))
  const { rows } = await ask({ pageNum: 1, pageSize: 1 })
  // What has been searched for meanwhile may well hold it.
  if (list.query !== query || latest.get(String(key)) !== mine) return
  const row = rows?.find(found => list.keyOf(found) === String(key))
  if (row) list.replace(row)
  else await list.remove(key)
}
