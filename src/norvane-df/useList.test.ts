/*
 * Checks a paged list that loads page after page, reloads, and takes changes to single rows while
 * calls may be under way. Two back ends serve the tests: one cuts pages from a stock that can
 * change between calls, the other holds each call open until the test answers or refuses it, so
 * that replies can come late or out of order. Several tests load on to the end and compare with
 * the stock, which shows gaps and doubles alike.
 */
import { describe, expect, test } from 'vitest'
import type { PageQuery } from '@/api'
import { useList } from './useList'
import type { ListEnd, PageReply } from './utils/page'

/**
 * The mark "ticked" is set on the list's side; the stock's own rows lack it.
 */
interface Row {
  id: number
  ticked?: boolean
}

const rowsOf = (...ids: number[]): Row[] => ids.map(id => ({ id }))
const idsOf = ({ rows }: { rows: Row[] }) => rows.map(({ id }) => id)

/** A back end with as many rows, three a page. Between two calls they may change. */
function backEnd(count: number) {
  const stock = { rows: rowsOf(...Array.from({ length: count }, (_, index) => index + 1)) }
  const load = async ({ pageNum, pageSize }: PageQuery) => {
    const end = pageNum * pageSize
    // Page 2 of three rows each is slice(3, 6). The rows are copied, so that a mark set in the
    // list doesn't leak into the stock.
    const rows = stock.rows.slice(end - pageSize, end).map(row => ({ ...row }))
    return { rows, size: pageSize, lastPage: end >= stock.rows.length }
  }
  // Changes the back end alone; the list learns of it through its own remove.
  const take = (...ids: number[]) => (stock.rows = stock.rows.filter(({ id }) => !ids.includes(id)))
  return { stock, load, take }
}

/** A back end whose replies the test lets go. */
function heldBackEnd<Query = unknown>() {
  // Calls stand here in the order they were made, so asked[1] is the second one, whichever is
  // answered first.
  const asked: { page: PageQuery; query: Query; answer: (...ids: number[]) => void; fail: () => void }[] = []
  const load = (page: PageQuery, query: Query) =>
    new Promise<{ rows: Row[] }>((resolve, reject) =>
      asked.push({
        page,
        query,
        answer: (...ids) => resolve({ rows: rowsOf(...ids) }),
        fail: () => reject(new Error('refused')),
      }),
    )
  return { asked, load }
}

/**
 * A timer fires after the pending promise callbacks, so by then the list has dealt with a reply
 * that was just let go.
 */
const settled = () => new Promise(resolve => setTimeout(resolve))

// Without endsBy, a short page or a true lastPage ends the list, and a reply without a size isn't
// judged short. With "lastPage", a short page doesn't count, but missing rows or the page count
// stand in where the field is left out. With "pages", the count decides.
test.each<[string, ListEnd | undefined, PageReply, boolean]>([
  ['a full page', undefined, { rows: [1, 2], size: 2, lastPage: false }, false],
  ['a short page', undefined, { rows: [1], size: 2, lastPage: false }, true],
  ['a page without rows', undefined, { rows: null, size: 2 }, true],
  ['a page that tells no size', undefined, { rows: [1] }, false],
  ['a full page that says it is the last', undefined, { rows: [1, 2], size: 2, lastPage: true }, true],
  ['a short page, where only "lastPage" counts', 'lastPage', { rows: [1], size: 2 }, false],
  ['no rows, where "lastPage" is left out', 'lastPage', { rows: null }, true],
  ['the last of the counted pages, where "lastPage" is left out', 'lastPage', { rows: [1], pages: 1 }, true],
  ['a short page, where pages are counted', 'pages', { rows: [1], size: 2, pages: 2 }, false],
  ['the last of the counted pages', 'pages', { rows: [1, 2], size: 2, pages: 1 }, true],
  ['no pages at all', 'pages', { pages: 0 }, true],
])('%s ends the list or not', async (_, endsBy, reply, ends) => {
  const list = useList(async () => reply, { endsBy })
  await list.loadMore()
  expect(list.state).toMatchObject({ isPageEnd: ends, loadMoreStatus: ends ? 'nomore' : 'loadmore' })
})

test('appends page after page, one at a time, and a row that has slipped onto the next page only once', async () => {
  const { stock, load } = backEnd(5)
  const list = useList(load, { pageSize: 3 })
  await Promise.all([list.loadMore(), list.loadMore()])
  expect(idsOf(list)).toEqual([1, 2, 3])
  // The new row pushes 3 onto page 2, which now brings 3, 4 and 5. The list must drop the second
  // 3; row 0 stays unseen, as page 1 isn't asked for again.
  stock.rows.unshift({ id: 0 })
  await list.loadMore()
  await list.loadMore()
  expect(idsOf(list)).toEqual([1, 2, 3, 4, 5])
})

test('rows without a key all stay, and of equal ones the first', async () => {
  const pages = [
    [{ id: 1 }, { id: 1 }, { id: null }, {}],
    [{ id: null }, {}, { id: 1 }, { id: 2 }],
  ]
  const list = useList(async ({ pageNum }) => ({ rows: pages[pageNum - 1], lastPage: pageNum === 2 }))
  await list.loadMore()
  await list.loadMore()
  expect(list.rows).toEqual([{ id: 1 }, { id: null }, {}, { id: null }, {}, { id: 2 }])
  // Undefined and null name no row, so the four rows without a key stay and just row 2 goes.
  await list.remove(undefined, null, 2)
  expect(list.rows).toHaveLength(5)
})

test('all pages belong to the query of the last reload, and late replies to an earlier one are dropped', async () => {
  const filter = { words: '锤', brands: ['A'] }
  const { asked, load } = heldBackEnd<typeof filter>()
  const list = useList(load, { query: () => filter })
  void list.loadMore()
  asked[0].answer(1)
  await settled()
  filter.words = '锤子'
  // The array is changed in place, so the check below also fails if the list keeps a mere
  // reference to the query instead of a copy.
  filter.brands.push('B')
  void list.loadMore()
  expect(asked[1]).toMatchObject({ page: { pageNum: 2 }, query: { words: '锤', brands: ['A'] } })

  void list.reload()
  expect(idsOf(list)).toEqual([])
  expect(asked[2]).toMatchObject({ page: { pageNum: 1 }, query: { words: '锤子', brands: ['A', 'B'] } })
  // The newer call is answered first. The late page 2 of the old query must then not be appended
  // to row 7.
  asked[2].answer(7)
  asked[1].answer(2)
  await settled()
  expect(idsOf(list)).toEqual([7])
})

describe('after a failure', () => {
  async function loaded() {
    const { asked, load } = heldBackEnd()
    const list = useList(load)
    void list.loadMore()
    asked[0].answer(1, 2)
    await settled()
    return { asked, list }
  }

  test('the same page can be asked for again', async () => {
    const { asked, list } = await loaded()
    const failing = list.loadMore()
    asked[1].fail()
    await expect(failing).rejects.toThrow('refused')
    expect(list.state).toMatchObject({ failed: true, loadMoreStatus: 'loadmore' })
    void list.loadMore()
    // The failed call must not use up its page number, or page 2 would be skipped for good.
    expect(asked[2].page.pageNum).toBe(2)
    expect(list.state.failed).toBe(false)
  })

  // Where the rows stay, the failure isn't flagged and the next call goes on with page 2. Where
  // they were cleared, the list is empty and has to begin again with page 1.
  test.each([
    [{ clear: false }, [1, 2], { failed: false }, 2],
    [{ clear: true }, [], { failed: true }, 1],
  ])('a reload with %o leaves the rows %o', async (options, left, state, next) => {
    const { asked, list } = await loaded()
    const failing = list.reload(options)
    asked[1].fail()
    await expect(failing).rejects.toThrow('refused')
    expect(idsOf(list)).toEqual(left)
    expect(list.state).toMatchObject(state)
    void list.loadMore()
    expect(asked[2].page.pageNum).toBe(next)
  })
})

test('who has gone on after a failed reload keeps his place when that is made up for', async () => {
  const { stock, load } = backEnd(9)
  let fails = false
  const list = useList(page => (fails ? Promise.reject(new Error('refused')) : load(page)), { pageSize: 3 })
  await list.loadMore()
  fails = true
  await expect(list.reload()).rejects.toThrow('refused')
  fails = false
  // Page 1 is still there after the failed reload, so this brings 4, 5 and 6. Catching up must
  // then renew all six places, not just the first three.
  await list.loadMore()
  stock.rows.unshift({ id: 0 })
  await list.catchUp()
  expect(idsOf(list)).toEqual([0, 1, 2, 3, 4, 5])
})

describe('a row that is gone', () => {
  test.each([
    ['within the first page', 1, [2]],
    ['on the second of three pages', 2, [5]],
    ['with a page full of others', 3, [1, 4, 5, 8]],
    ['with all that were loaded', 1, [1, 2, 3]],
    ['from a list that has ended', 4, [11]],
  ])('%s leaves neither a gap nor a double', async (_, pages, ids) => {
    const { stock, load, take } = backEnd(11)
    const list = useList(load, { pageSize: 3 })
    for (let page = 0; page < pages; page++) await list.loadMore()
    take(...ids)
    await list.remove(...ids)
    // The rows must be the head of the stock. With 2 gone after one page, page 2 of the stock
    // starts at 5, so a list left at 1 and 3 would miss 4 unless it fills up first.
    expect(idsOf(list)).toEqual(stock.rows.slice(0, list.rows.length).map(({ id }) => id))
    expect(list.rows.length).toBeGreaterThan(0)
    while (!list.state.isPageEnd) await list.loadMore()
    expect(idsOf(list)).toEqual(idsOf(stock))
  })

  test.each([
    ['the next page', 'loadMore', 9],
    ['a reload', 'reload', 9],
    ['a reload of all there is', 'reload', 3],
  ] as const)('stays away when %s was on its way', async (_, step, count) => {
    const { stock, load, take } = backEnd(count)
    const list = useList(load, { pageSize: 3 })
    await list.loadMore()
    const underWay = list[step]()
    // The call has already cut its rows from the old stock, so the reply to a reload still holds
    // row 2. The list has to keep it out, even though it is removed by the text "2" and not the
    // number.
    take(2)
    await list.remove('2')
    await underWay
    while (!list.state.isPageEnd) await list.loadMore()
    expect(idsOf(list)).toEqual(idsOf(stock))
  })

  test('takes nobody from his place while all rows are renewed', async () => {
    const { load, take } = backEnd(9)
    const list = useList(load, { pageSize: 3 })
    await list.loadMore()
    await list.loadMore()
    void list.renew()
    take(2)
    await list.remove(2)
    // Six places stay six: row 7 moves up, although the renewal was still under way when 2 went.
    expect(idsOf(list)).toEqual([1, 3, 4, 5, 6, 7])
  })

  test('keeps what the others have been marked with', async () => {
    const { load, take } = backEnd(9)
    const list = useList(load, { pageSize: 3 })
    await list.loadMore()
    list.rows[1].ticked = true
    take(1)
    await list.remove(1)
    // Row 4 fills the gap, but row 2 must not be swapped for a fresh copy, which would have lost
    // its tick.
    expect(list.rows).toEqual([{ id: 2, ticked: true }, { id: 3 }, { id: 4 }])
  })
})

test.each([
  ['two pages of four', 10, 2, []],
  ['all pages', 10, 4, []],
  ['pages of which a row is gone', 10, 3, [2]],
  ['the only page, from which all is gone', 2, 1, [1, 2]],
])('%s are renewed without losing the place', async (_, count, pages, gone) => {
  const { stock, load, take } = backEnd(count)
  const asked: PageQuery[] = []
  const list = useList(page => (asked.push(page), load(page)), { pageSize: 3 })
  for (let page = 0; page < pages; page++) await list.loadMore()
  const shown = list.rows.length
  take(...gone)
  stock.rows.unshift({ id: 0 })
  await list.renew()
  // Renewing takes one single call, however many pages were loaded.
  expect(asked).toHaveLength(pages + 1)
  // The length is rounded up to full pages, with one page as the least: 10 rows shown ask for 12
  // and get the 11 there are, and an emptied page still asks for 3.
  expect(idsOf(list)).toEqual(idsOf(stock).slice(0, Math.max(3, Math.ceil(shown / 3) * 3)))
  while (!list.state.isPageEnd) await list.loadMore()
  expect(idsOf(list)).toEqual(idsOf(stock))
})

test('a row is replaced in its place, whatever it is known by', async () => {
  const load = async (page: PageQuery, { year }: { year: number }) => ({
    rows: [1, 2, 3].map(month => ({ month, year, sum: page.pageNum })),
  })
  const list = useList((page, query) => load(page, query), { key: 'month', query: () => ({ year: 2025 }) })
  await list.loadMore()
  list.replace({ month: 2, year: 2025, sum: 7 })
  // No row has month 9, so nothing is replaced and nothing is added.
  list.replace({ month: 9, year: 2025, sum: 7 })
  expect(list.rows.map(({ sum }) => sum)).toEqual([1, 7, 1])
  // @ts-expect-error No row has such a field.
  useList((page, query) => load(page, query), { key: 'moth', query: () => ({ year: 2025 }) })
})

test('a row that has changed while the list was being asked for stays as it is now', async () => {
  const { asked, load } = heldBackEnd()
  const list = useList(load)
  void list.reload()
  asked[0].answer(1, 2)
  await settled()
  void list.reload()
  // Changed after the call went out, this row is newer than the reply and wins over it. The next
  // reload starts after the change, so there the back end's row counts again.
  list.replace({ id: 2, ticked: true })
  asked[1].answer(1, 2)
  await settled()
  expect(list.rows).toEqual([{ id: 1 }, { id: 2, ticked: true }])
  void list.reload()
  asked[2].answer(1, 2)
  await settled()
  expect(list.rows).toEqual(rowsOf(1, 2))
})

test('rows that are set as a whole are all there is', async () => {
  const { asked, load } = heldBackEnd()
  const list = useList(load)
  void list.loadMore()
  list.setAll(rowsOf(1, 2, 3))
  // This reply belongs to a call from before setAll and is dropped. The list also counts as ended,
  // so the loadMore below asks for nothing.
  asked[0].answer(9)
  await settled()
  await list.loadMore()
  expect(idsOf(list)).toEqual([1, 2, 3])
  expect(asked).toHaveLength(1)
})
