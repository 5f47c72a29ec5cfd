/*
 * Checks which marks a line gets: a gift code that isn't zero outweighs activities and the flag
 * for new customers, codes count alike as numbers and strings, and marks keep the order of the
 * activities. Activity 3 stays unmarked even with the flag set.
 */
import { expect, test } from 'vitest'
import type { CodeOf, Flag } from '@/api/codes'
import type { Activity } from '@/api/records/goods'
import { lineMarks } from './lineMarks'

test.each<[isGift: Flag, activityType: CodeOf<Activity>[], isNewCustGoods: Flag, texts: string[]]>([
  ['1', [1], 1, ['赠品']],
  [2 as never, [1], 1, ['赠品']],
  ['无' as never, [], 0, []],
  [0, [1], 1, ['新客专享', '秒杀']],
  [0, ['6', '4'], '0', ['特价', '直播']],
  [0, ['7'], 0, ['新客专享']],
  [0, [3], 1, []],
])(
  'a line with gift %o, activities %o and new customers %o is marked %o',
  (isGift, activityType, isNew, texts) => {
    const marks = lineMarks({ isGift, activityType, isNewCustGoods: isNew })
    expect(marks.map(({ text }) => text)).toEqual(texts)
  },
)
