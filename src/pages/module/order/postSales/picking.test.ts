/*
 * Checks how counts typed by the buyer are judged and how choosing one or all goods changes the
 * shared records, without any page.
 */
import { expect, test } from 'vitest'
import { isAllPicked, pick, pickAll, pickingProblem, type PickedGoods } from './picking'

const goods = (...counts: (string | number | undefined)[]) =>
  counts.map(
    ($applyCount): PickedGoods =>
      ({ isAllowApply: true, afterSalesAbleCount: 3, iss: true, $applyCount }) as PickedGoods,
  )

const missing = '申请数量不能为空,且只能是数字'
const tooMany = '申请数量不能超过可售后数量'
const notWhole = '申请数量需为整数'

// The last wrong count is the one told: '2.5' before '5' gives the message for 5, while '5' before
// a correct '2' still gives that for 5.
test.each([
  [['3', 1], undefined],
  [[], undefined],
  [[''], missing],
  [[0], missing],
  [[undefined], missing],
  [['两'], missing],
  [['5'], tooMany],
  [['2.5'], notWhole],
  [['-1'], notWhole],
  [['2.5', '5'], tooMany],
  [['5', '2'], tooMany],
])('counts of %o out of 3 are told: %s', (counts, problem) => {
  expect(pickingProblem(goods(...counts))).toBe(problem)
})

test('all that can be claimed is chosen at once, with its counts to be filled in anew', () => {
  // The third goods can't be claimed, so it stays unchosen and keeps its typed '0', while the
  // others fall back to the number 0.
  const list = goods('2', '1', '0')
  list[2].isAllowApply = false
  pickAll(list, true)
  expect(list.map(({ iss, $applyCount }) => [iss, $applyCount])).toEqual([
    [true, 0],
    [true, 0],
    [false, '0'],
  ])
  expect(isAllPicked(list)).toBe(true)
  pick(list[0])
  expect(isAllPicked(list)).toBe(false)
  expect(isAllPicked([])).toBe(false)
})
