/*
 * Checks the wait until the next flash sale and the stage that a goods is shown at. Both are pure
 * functions: the time is passed in, so no clock has to be faked.
 */
import { expect, test } from 'vitest'
import { SaleState, type FlashSaleRow, type FlashSaleSlot } from '@/api/records/offer'
import { stageOf, untilNextSale } from './flashSales'

const slot = (flashSaleBegin: string, ifStart = SaleState.toCome): FlashSaleSlot => ({
  id: flashSaleBegin,
  flashSaleTimeName: flashSaleBegin,
  flashSaleBegin,
  ifStart,
})
const running = slot('12:00:00', SaleState.running)

test.each([
  ['the one after the running one', [running, slot('14:00:00')], '12:30:00', 5_400_000],
  ['the first, while none is running', [slot('14:00:00'), slot('18:00:00')], '13:59:58.500', 1500],
  ['none', [running], '12:30:00', 0],
  ['none at all', [], '12:30:00', 0],
  ['one that should have begun', [running, slot('14:00:00')], '14:00:03', 60_000],
  ['one of tomorrow', [running, slot('00:00:00')], '23:59:50', 10_000],
])('the next sale is %s', (_, slots, time, expected) => {
  // A date and time without a zone is read as local time, as `setHours` counts too, so the results
  // hold in any time zone.
  expect(untilNextSale(slots, new Date(`2024-05-06T${time}`))).toBe(expected)
})

test.each<[Partial<FlashSaleRow>, number | undefined]>([
  [{ ifStart: 1, finishRate: 0 }, 1],
  [{ ifStart: 1, finishRate: 0.5 }, 1],
  [{ ifStart: 1, finishRate: 0.51 }, 2],
  [{ ifStart: 1, finishRate: 1 }, 3],
  [{ ifStart: 1, finishRate: -0.2 }, undefined],
  [{ ifStart: 2, finishRate: 0 }, 0],
  [{ ifStart: 1, finishRate: 1, newlyFlag: 0, newCustomerFlag: 1 }, 4],
  [{ ifStart: 1, finishRate: 1, newlyFlag: 1, newCustomerFlag: 1 }, 3],
])('a goods with %o is at stage %s', (row, stage) => {
  expect(stageOf(row)?.number).toBe(stage)
})
