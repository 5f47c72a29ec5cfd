/*
 * Compares a purchase list before and after, for two lines that were to be added to it.
 */
import { expect, it } from 'vitest'
import { haveCome, someHaveCome } from './listed'

const lines = [
  { goodsSkuId: '7700000000000000077', goodsCount: 180 },
  { goodsSkuId: 8, goodsCount: 10 },
]
/**
 * The long id is missing here and counts as 0, while 8 has to rise from 20 to 30 to be complete.
 */
const before = { 8: 20 }

it.each([
  ['nothing', { 8: 20 }, false, false],
  ['both', { '7700000000000000077': 180, 8: 30 }, true, true],
  ['both, and more by another phone', { '7700000000000000077': 360, 8: 30 }, true, true],
  ['what there was', { '7700000000000000077': 60, 8: 20 }, false, true],
  ['only a line of another phone', { 8: 30 }, false, true],
  ['what has gone since', {}, false, false],
])('tells that %s has come upon the list', (_, now, all, some) => {
  expect([haveCome(lines, before, now), someHaveCome(lines, before, now)]).toEqual([all, some])
})
