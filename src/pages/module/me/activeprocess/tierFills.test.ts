/*
 * Checks how the amount bought is turned into the fill of each reward tier, when activities are
 * shown at all, and how the end time is worked out.
 */
import { expect, test, vi } from 'vitest'
import { fillTiers, runningActivities } from './tierFills'

const activity = { id: 7, title: '进货有礼', endDays: 1000, status: 20, beginTime: '', endTime: '' }

// The tier before the first open one shows the exact ratio: 2500 of 2000 gives 125.00%, and tiers
// below it that are reached show 100%. With no open tier, as for 3000, none gets the exact ratio.
// In the last case 900 of 2000 gives 45.00%, while the first tier stays at 0% because 900 is less
// than its 1000.
test.each<[number, [fullAmount: number, isCompleted: 0 | 1 | '0' | '1'][], string[]]>([
  [
    1500,
    [
      [1000, 1],
      [2000, 0],
      [3000, 0],
    ],
    ['150.00%', '0%', '0%'],
  ],
  [
    2500,
    [
      [1000, '1'],
      [2000, '1'],
      [3000, '0'],
    ],
    ['100%', '125.00%', '0%'],
  ],
  [
    3000,
    [
      [1000, 1],
      [3000, 1],
    ],
    ['100%', '100%'],
  ],
  [
    900,
    [
      [1000, 0],
      [2000, 0],
    ],
    ['0%', '0%'],
  ],
  // The back end counts a tier as reached in spite of the amount.
  [
    900,
    [
      [1000, 1],
      [2000, 1],
      [3000, 0],
    ],
    ['0%', '45.00%', '0%'],
  ],
])('with %d yuan bought, %o are filled to %o', (broughtAmount, tiers, fills) => {
  const rewardSettingList = tiers.map(([fullAmount, isCompleted]) => ({
    fullAmount,
    isCompleted,
    detailsBar: '',
    gapAmount: 0,
  }))
  const { rewardSettingList: filled } = fillTiers({ ...activity, broughtAmount, rewardSettingList })
  expect(filled.map(({ percentage }) => percentage)).toEqual(fills)
})

test.each([
  [true, 1],
  [1, 1],
  ['2' as never, 1],
  [false, 0],
  ['0', 0],
  [null, 0],
  [undefined, 0],
] as const)('hasActivity %o: %i are shown', (hasActivity, count) => {
  const data = [{ ...activity, broughtAmount: 5 }]
  expect(runningActivities({ hasActivity, data }).list).toHaveLength(count)
})

test('the time that is left counts from the moment when the list has come', () => {
  // 5000 plus endDays makes 7000. endDays comes as text here, and without the conversion to a
  // number the two would be joined instead of added.
  vi.spyOn(Date, 'now').mockReturnValueOnce(5000)
  expect(fillTiers({ ...activity, broughtAmount: 5, endDays: '2000' })).toMatchObject({
    end: 7000,
    rewardSettingList: [],
  })
})
