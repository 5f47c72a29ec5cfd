/*
 * Checks the sentence about the next level for a middle, a top and a missing level.
 */
import { expect, test } from 'vitest'
import type { VipLevel } from '@/api/records/vip'
import { progressText } from './levels'

/**
 * Only level 1 has an amount and a next name, so choosing level 2 gives ¥0.00 and no name.
 */
const levels = [
  { levelId: 1, levelName: '普通会员', differAmount: 1200.5, nextLevelName: '银牌会员' },
  { levelId: 2, levelName: '银牌会员' },
  { levelId: 3, levelName: '金牌会员' },
] as VipLevel[]

test.each([
  ['the own level', '1', '1', '还差 ¥1200.50 升级银牌会员'],
  ['another level, of which nothing is known', '1', '2', '还差 ¥0.00 升级'],
  ['a lower level, seen from the top', '3', '1', '你已是Quellan的普通会员'],
  ['no own level', '', '1', ''],
  ['no chosen level', '1', '', ''],
])('%s', (_, own, chosen, text) => {
  expect(progressText(levels, own, chosen)).toBe(text)
})
