import type { ApiResponse } from '@/api'

/** How far a list has been loaded. */
export interface PageState {
  /** `pageNum` is the page last asked for, 0 before the first. */
  pageParams: { pageSize: number; pageNum: number }
  loadMoreStatus: 'loadmore' | 'loading' | 'nomore'
  isPageEnd: boolean
}

export const newPageState = (pageSize: number): PageState => ({
  pageParams: { pageSize, pageNum: 0 },
  loadMoreStatus: 'loadmore',
  isPageEnd: false,
})

/** Puts a list back to its start. */
export function initPage(state: PageState, pageSize = 20) {
  Object.assign(state, newPageState(pageSize))
}

/** The query of the next page, or false while one is loading and after the last. */
export function conactPageParams<Extra extends object>(state: PageState, extra: Extra) {
  if (state.isPageEnd || state.loadMoreStatus !== 'loadmore') return false
  state.pageParams.pageNum += 1
  state.loadMoreStatus = 'loading'
  return { ...extra, ...state.pageParams }
}

/** What a reply tells about its page. */
export type PageReply = Partial<Pick<ApiResponse, 'size' | 'pages' | 'lastPage'>> & {
  rows?: unknown[] | null
}

/** Stands for the page of a list that a reply leaves out. */
export const noPage = { rows: [] as never[], lastPage: true }

/**
 * What ends a list beside a true `lastPage`: a page with fewer rows than its size, the number of pages, or only a reply that
 * leaves `lastPage` out and has no further rows.
 */
export type ListEnd = 'shortPage' | 'pages' | 'lastPage'

/** Ends the list after its last page. */
export function validatePage(state: PageState, reply: PageReply, endsBy: ListEnd = 'shortPage') {
  const { pageNum } = state.pageParams
  const ends = {
    shortPage: (reply.rows?.length ?? 0) < (reply.size ?? 0),
    pages: pageNum >= (reply.pages ?? 0),
    lastPage: reply.lastPage == null && (!reply.rows?.length || pageNum >= (reply.pages ?? Infinity)),
  }
  state.isPageEnd = reply.lastPage === true || ends[endsBy]
  state.loadMoreStatus = state.isPageEnd ? 'nomore' : 'loadmore'
}
