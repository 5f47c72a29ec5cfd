import { expect, test } from 'vitest'
import type { ActivityProcess, RewardSetting } from '@/api/records/promotion'
import { tierMarks } from './tierMarks'

type Tier = [fullAmount: number, isCompleted: 0 | 1 | '0' | '1']

// Of each tier the line before it, its dot, and the line that leads on: "." is a grey one.
test.each<[number, Tier[], string]>([
  [
    2500,
    [
      [1000, 1],
      [2000, '1'],
      [3000, '0'],
    ],
    '-O-|-O.| o',
  ],
  [
    3000,
    [
      [1000, 1],
      [3000, 1],
    ],
    '-O-|-O.',
  ],
  [
    900,
    [
      [1000, 0],
      [2000, 0],
    ],
    ' o| o',
  ],
  // The back end counts it as reached in spite of the amount.
  [900, [[1000, 1]], ' O'],
])('%d yuan of %o look like "%s"', (broughtAmount, tiers, look) => {
  const rewardSettingList = tiers.map(
    ([fullAmount, isCompleted]) => ({ fullAmount, isCompleted }) as RewardSetting,
  )
  const marks = tierMarks({ broughtAmount, rewardSettingList } as ActivityProcess)
  const drawn = marks.map(({ isCompleted, isReached, isFull }) =>
    [isReached ? '-' : ' ', isCompleted ? 'O' : 'o', isReached ? (isFull ? '-' : '.') : ''].join(''),
  )
  expect(drawn.join('|')).toBe(look)
})
