/*
 * Pins the order of version texts and when an announced resource package counts as newer.
 */
import { expect, test } from 'vitest'
import { compareVersions, hasNewerPackage } from './versions'

// Parts weigh as numbers: 1.7.6 becomes 10000700006 and 1.7.10 becomes 10000700010, so the latter
// is newer, though it sorts lower as text.
test.each([
  ['1.7.6', '1.7.10', 'lower'],
  ['1.7.6', '1.7.6', 'eq'],
  ['1.7.6', '1.6.0', 'upper'],
  ['1.8', '1.8.0', 'eq'],
  ['1.7.6', '17', 'upper'],
  ['1.7.6', undefined, 'upper'],
  [undefined, '0.0.1', 'lower'],
  ['1.x.6', '1.0.6', 'eq'],
])('%s against %s is %s', (installed, latest, flag) => {
  expect(compareVersions(installed, latest)).toBe(flag)
})

// An empty text becomes 0 and "next" NaN; neither exceeds 1007006.
test.each([
  [1007007, 'a.wgt', true],
  ['1007007', 'a.wgt', true],
  [1007006, 'a.wgt', false],
  [1007007, '', false],
  ['', 'a.wgt', false],
  ['next', 'a.wgt', false],
])('package %s at "%s" is newer: %s', (wgtVersion, wgtUpgradeUrl, newer) => {
  const latest = { version: '1.7.6', wgtVersion, wgtUpgradeUrl, upgradeUrl: '', upgradeContent: '' }
  expect(hasNewerPackage(latest, 1007006)).toBe(newer)
})
