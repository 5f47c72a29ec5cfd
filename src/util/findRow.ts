import type { ListReply, PageQuery } from '@/api'

/**
 * The first row of a list that is wanted, on whichever page it lies. Not every back end says which page is the last: it
 * is shorter than others, or comes once more.
 */
export async function findRow<Row>(
  load: (page: PageQuery) => Promise<Pick<ListReply<Row>, 'rows' | 'lastPage' | 'size'>>,
  isWanted: (row: Row) => boolean,
): Promise<Row | undefined> {
  const pageSize = 50
  let before = ''
  for (let pageNum = 1; ; pageNum++) {
    const { rows, lastPage, size } = await load({ pageNum, pageSize })
    const found = rows.find(isWanted)
    const first = JSON.stringify(rows[0])
    const isLast = lastPage || rows.length < (size || pageSize) || first === before
    if (found || isLast) return found
    before = first
  }
}
