import { expect, test } from 'vitest'
import { chatPreview } from './chatPreview'

const long = '字'.repeat(17)

test.each([
  [0, `${long}字`, `${long}字`],
  ['0', `${long}字字`, `${long}...`],
  [0, `${long.slice(1)}👌好的`, `${long.slice(1)}...`],
  [1, 'https://…', '[图片]'],
  ['5', '2026', '[订单]'],
  [6, 'SH2026', '[售后单]'],
  [9 as 0, '新的一种', ''],
] as const)('a last message of the kind %s, "%s", shows as "%s"', (recordType, recordContent, shown) => {
  expect(chatPreview({ recordType, recordContent })).toBe(shown)
})
