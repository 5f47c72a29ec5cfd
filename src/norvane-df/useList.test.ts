import { expect, test } from 'vitest'
import type { ApiResponse } from '@/api'
import { endsByPages, useList, type PageQuery } from './useList'

const page = (rows: number[], more: Partial<ApiResponse> = {}) =>
  ({ code: 1, rows, size: 2, lastPage: false, ...more }) as ApiResponse<unknown, number>

/** A back end whose replies the test lets go. */
function held() {
  const asked: (PageQuery & { answer: (reply: ApiResponse<unknown, number>) => void; fail: () => void })[] =
    []
  const load = (query: PageQuery) =>
    new Promise<ApiResponse<unknown, number>>((answer, reject) =>
      asked.push({ ...query, answer, fail: () => reject(new Error('refused')) }),
    )
  return { asked, load }
}

test('appends page after page until a short one', async () => {
  const replies = [page([1, 2]), page([3, 4]), page([5])]
  const list = useList<number>(async ({ pageNum }) => replies[pageNum - 1], { pageSize: 2 })
  for (let round = 0; round < 5; round++) await list.loadMore()
  expect(list.rows).toEqual([1, 2, 3, 4, 5])
  expect(list.state).toMatchObject({ loadMoreStatus: 'nomore', pageParams: { pageNum: 3 } })
})

test('has one load under way and drops what belongs to an earlier filter', async () => {
  const { asked, load } = held()
  const list = useList<number>(load)
  void list.loadMore()
  void list.loadMore()
  expect(asked).toHaveLength(1)

  const second = list.reload({ clear: true })
  asked[1].answer(page([7, 8]))
  await second
  asked[0].answer(page([1, 2]))
  await Promise.resolve()
  expect(list.rows).toEqual([7, 8])
})

test('offers a failed page again, and keeps the old rows while it reloads', async () => {
  const { asked, load } = held()
  const list = useList<number>(load)
  const first = list.loadMore()
  asked[0].answer(page([1, 2]))
  await first

  const failing = list.loadMore()
  asked[1].fail()
  await expect(failing).rejects.toThrow('refused')
  expect(list.state).toMatchObject({ failed: true, loadMoreStatus: 'loadmore' })
  void list.loadMore()
  expect(asked[2].pageNum).toBe(2)

  const again = list.reload()
  expect(list.rows).toEqual([1, 2])
  asked[3].answer(page([9, 10]))
  await again
  expect(list.rows).toEqual([9, 10])
})

test('a list that counts its pages ends with the last of them', async () => {
  const list = useList<number>(async () => page([1], { pages: 2 }), { isEnd: endsByPages })
  await list.loadMore()
  expect(list.state.loadMoreStatus).toBe('loadmore')
  await list.loadMore()
  expect(list.state.loadMoreStatus).toBe('nomore')
})
