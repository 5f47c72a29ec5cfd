import type { ListReply, PageQuery } from '@/api'

/** The first row of a list that is wanted, on whichever page it lies. */
export async function findRow<Row>(
  load: (page: PageQuery) => Promise<Pick<ListReply<Row>, 'rows' | 'lastPage'>>,
  isWanted: (row: Row) => boolean,
): Promise<Row | undefined> {
  for (let pageNum = 1; ; pageNum++) {
    const { rows, lastPage } = await load({ pageNum, pageSize: 50 })
    const found = rows.find(isWanted)
    if (found || lastPage || !rows.length) return found
  }
}
