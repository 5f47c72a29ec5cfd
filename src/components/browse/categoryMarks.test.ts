/*
 * Checks which category the marks of the two columns stand for, using a small tree with ids 1 and
 * 2 on the left.
 */
import { expect, test } from 'vitest'
import { clickLeftMenu, selectedData } from './categoryMarks'

const entry = (goodsCategoryId: number, ...children: { goodsCategoryId: number }[]) => ({
  goodsCategoryId,
  goodsCategoryName: '',
  children: children as never[],
})
const rankList = [entry(1, entry(11), entry(12)), entry(2, entry(21))]

test('the category on the right counts, else the one on the left', () => {
  const second = { current: 0, currentRank: 12 }
  expect(selectedData(rankList, { current: 0 })).toBe(rankList[0])
  expect(selectedData(rankList, second)).toBe(rankList[0].children[1])
  // Tapping the marked entry again keeps 12 on the right, while another entry drops it.
  expect(selectedData(rankList, clickLeftMenu(second, 0))).toBe(rankList[0].children[1])
  expect(selectedData(rankList, clickLeftMenu(second, 1))).toBe(rankList[1])
  // Another list may lack what was marked.
  expect(selectedData([rankList[1]], second)).toBe(rankList[1])
  // Position 0 does not exist in an empty list.
  expect(selectedData([], second)).toBeUndefined()
})
