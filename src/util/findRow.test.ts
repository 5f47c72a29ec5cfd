/*
 * Checks where `findRow` stops: at the wanted row, or at one of the signs that the list has ended.
 * The mocked loader counts its calls, so each case gives the result and the number of pages
 * loaded.
 */
import { expect, test, vi } from 'vitest'
import { findRow } from './findRow'

const full = (first: number) => Array.from({ length: 50 }, (_, place) => first + place)

/** The pages of a back end, which gives its last one again to whoever asks on. */
const search = async (wanted: number, pages: number[][], more = {}) => {
  // `more` comes last, so a case can replace `lastPage` and `size`.
  const load = vi.fn(async ({ pageNum }: { pageNum: number }) => ({
    rows: pages[Math.min(pageNum, pages.length) - 1],
    lastPage: false,
    size: 50,
    ...more,
  }))
  return [await findRow(load, row => row === wanted), load.mock.calls.length]
}

// In the case of the repeated page, the third call gives 51 to 100 again, and the same first row
// ends the search.
test.each([
  ['is found on a later page', 60, [full(1), full(51)], {}, [60, 2]],
  ['is missed after the last page', 200, [full(1), full(51)], { lastPage: true }, [undefined, 1]],
  ['is missed after a short page', 200, [full(1), [51]], {}, [undefined, 2]],
  ['is missed after an empty page', 200, [full(1), []], { size: undefined }, [undefined, 2]],
  ['is missed once a page comes again', 200, [full(1), full(51)], {}, [undefined, 3]],
  ['is found beyond pages that are smaller than asked for', 3, [[1, 2], [3]], { size: 2 }, [3, 2]],
])('a row %s', async (_, wanted, pages, more, result) => {
  expect(await search(wanted, pages, more)).toEqual(result)
})
