/*
 * Checks the functions that turn a raffle record into words, without a page or a back end. Button
 * and record line share one table because they read the same fields, but only the button depends
 * on whether the raffle is open.
 */
import { expect, test } from 'vitest'
import type { ClientRaffle, ClientRafflePrize } from '@/api/records/promotion'
import {
  amountText,
  buttonOf,
  countDownText,
  encryptMobile,
  middleFirst,
  recordResult,
  winnersLine,
} from './raffleStates'

/**
 * By itself this raffle may be drawn, so each row names only what differs.
 */
const raffle = (fields: Partial<ClientRaffle>) =>
  ({ id: 1, raffleType: 1, fullAmountFlag: 1, importFlag: 1, ...fields }) as ClientRaffle

test.each<[Partial<ClientRaffle>, isOpen: boolean, button: string, record: string]>([
  [{}, true, '立即抽奖', '未参与抽奖'],
  [{ drawStatus: 'no_draw' }, false, '未开始', '未参与抽奖'],
  [{ fullAmountFlag: '0' }, true, '未达标', '您未获得抽奖资格'],
  [{ fullAmountFlag: null, drawStatus: 'winning', prize: '保温杯' }, true, '已中奖', '已抽中: 保温杯'],
  [{ raffleType: '2', importFlag: 0 }, false, '无资格', '您未获得抽奖资格'],
  [{ raffleType: '2', fullAmountFlag: 0 }, true, '立即抽奖', '未参与抽奖'],
  [{ raffleType: 2, drawStatus: 'no_winning' }, false, '未中奖', '很遗憾，您未中奖'],
])('%o, open: %s: the button says %s, the record %s', (fields, isOpen, button, record) => {
  // What was drawn goes before a missing right, and that before the opening time: a win stands
  // despite an empty `fullAmountFlag`, and a closed raffle says 无资格, not 未开始.
  expect(buttonOf(raffle(fields), isOpen)?.text).toBe(button)
  expect(recordResult(raffle(fields))).toBe(record)
})

test.each<[Partial<ClientRaffle>, string]>([
  [{ missingAmount: '120.50' }, '还差¥ 120.50'],
  [{ missingAmount: 0 }, '满足抽奖资格'],
  [{}, '满足抽奖资格'],
  [{ missingAmount: 5, drawStatus: 'no_winning' }, '已抽奖'],
])('%o: %s', (fields, text) => expect(amountText(raffle(fields))).toBe(text))

test('of three prizes and more the first stands in the middle', () => {
  const prizes = (...ids: number[]) => ids.map((id): ClientRafflePrize => ({ id, prizeUrl: '' }))
  expect(middleFirst(prizes(1, 2, 3, 4))).toEqual(prizes(2, 1, 3, 4))
  expect(middleFirst(prizes(1, 2))).toEqual(prizes(1, 2))
  expect(middleFirst([])).toEqual([])
})

test('winners keep their numbers to themselves', () => {
  // Digits four to seven are hidden, whether the number comes as a number or as text.
  expect(encryptMobile(13812345678)).toBe('138****5678')
  expect(encryptMobile(null)).toBe('')
  const centre = { serviceProviderName: '永康服务中心', mobile: '13812345678', prize: '保温杯' }
  // A missing name and number still leave their two wide spaces, which with the three between
  // winners make five.
  expect(winnersLine([centre, { prize: '手套' }])).toBe(
    '永康服务中心\u2003138****5678\u2003保温杯\u2003\u2003\u2003\u2003\u2003手套',
  )
  expect(winnersLine(null)).toBe('')
})

// Seconds show only once no whole day is left.
test.each([
  [{ days: 1, hours: 1, minutes: 1, seconds: 1 }, '01天01时01分'],
  [{ days: 0, hours: 0, minutes: 0, seconds: 59 }, '00时00分59秒'],
])('%o is %s', (parts, text) => expect(countDownText(parts)).toBe(text))
