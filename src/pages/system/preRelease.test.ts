/*
 * Checks the counting of taps with made-up time stamps, and the address of a pre-release.
 */
import { expect, test } from 'vitest'
import { onTaps, preReleaseOf } from './preRelease'

// A gap above 1000 ms starts again at 1: 3800 comes 2000 after 1800. A full series resets to 0, so
// fifteen taps leave seven over and sixteen run the step twice.
test.each([
  ['eight quick taps', [0, 300, 600, 900, 1200, 1500, 1800, 2100], 1],
  ['seven, a pause and one more', [0, 300, 600, 900, 1200, 1500, 1800, 3800], 0],
  ['a slow tap that begins a new series', [0, 1500, 1800, 2100, 2400, 2700, 3000, 3300, 3600], 1],
  ['fifteen', Array.from({ length: 15 }, (_, index) => index * 200), 1],
  ['sixteen', Array.from({ length: 16 }, (_, index) => index * 200), 2],
])('%s', (_, moments, expected) => {
  let times = 0
  const tap = onTaps(8, () => times++)
  for (const timeStamp of moments) tap({ timeStamp })
  expect(times).toBe(expected)
})

test('a pre-release lies beside its package', () => {
  expect(preReleaseOf('https://a.cn/app/1.wgt')).toBe('https://a.cn/app/pre/1.wgt')
})
