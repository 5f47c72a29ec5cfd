import { reactive, shallowReactive } from 'vue'
import type { ApiResponse } from '@/api'
import { conactPageParams, initPage, newPageState, validatePage } from './utils/page'

export interface PageQuery {
  pageNum: number
  pageSize: number
}

interface Options<Row, Answer> {
  pageSize?: number
  /** Where the rows stand in the reply. */
  rows?: (reply: Answer) => Row[] | null | undefined
  /** For lists that don't end by `lastPage` or a short page. */
  isEnd?: (reply: Answer, pageNum: number) => boolean
}

/** The end rule of lists whose replies tell the number of their pages. */
export const endsByPages = (reply: ApiResponse, pageNum: number) => reply.lastPage || pageNum >= reply.pages

/**
 * A list that is loaded page by page. One load runs at a time, replies to an earlier filter are dropped,
 * and after a failure the same page can be asked for again.
 */
export function useList<Row, Answer extends ApiResponse = ApiResponse<unknown, Row>>(
  load: (query: PageQuery) => Promise<Answer>,
  { pageSize = 20, rows = reply => reply.rows as Row[], isEnd }: Options<Row, Answer> = {},
) {
  const state = reactive({ ...newPageState(pageSize), failed: false })
  const list = shallowReactive<Row[]>([])
  let generation = 0

  async function loadMore() {
    const query = conactPageParams(state, {})
    if (!query) return
    const mine = generation
    state.failed = false
    try {
      const reply = await load(query)
      if (mine !== generation) return
      if (query.pageNum === 1) list.length = 0
      list.push(...(rows(reply) ?? []))
      validatePage(
        state,
        isEnd ? { lastPage: isEnd(reply, query.pageNum) } : { ...reply, rows: rows(reply) ?? [] },
      )
    } catch (error) {
      if (mine !== generation) return
      Object.assign(state, { failed: true, loadMoreStatus: 'loadmore' })
      state.pageParams.pageNum -= 1
      throw error
    }
  }

  /** Starts again with the first page. The old rows stay until it is there, unless they are to go at once. */
  function reload({ clear = false } = {}) {
    generation += 1
    initPage(state, pageSize)
    if (clear) list.length = 0
    return loadMore()
  }

  return { rows: list, state, loadMore, reload }
}
