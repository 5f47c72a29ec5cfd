/*
 * Checks the rules for a raffle's window as tables, without drawing it: the face for each state,
 * what counts as a prize, and the text of the waiting time.
 */
import { expect, test } from 'vitest'
import type { RaffleCheck } from '@/api/records/live'
import { faceOf, hasPrize, waitText } from './raffleFace'

// Flags come as numbers or strings. Once haveGetFlag is 1 the state no longer matters, and a
// missing winFLag means lost.
test.each<[Pick<RaffleCheck, 'haveGetFlag' | 'winFLag'>, object, string | undefined, string]>([
  [{ haveGetFlag: 0 }, { isOpen: false }, undefined, '敬请期待'],
  [{ haveGetFlag: '0' }, {}, undefined, '开始抽奖'],
  [{ haveGetFlag: 0 }, { isDrawing: true }, '抽奖中', '开始抽奖'],
  [{ haveGetFlag: 1, winFLag: '1' }, { isOpen: false }, '恭喜中奖', '已中奖'],
  [{ haveGetFlag: '1', winFLag: 0 }, {}, '祝您下次中奖', '未中奖'],
  [{ haveGetFlag: 1 }, {}, '祝您下次中奖', '未中奖'],
])('%o, %o: %s, %s', (check, state, title, button) => {
  const face = faceOf(check, state)
  expect([face.title, face.button]).toEqual([title, button])
})

test.each([
  [{ prizeStr: '电钻' }, true],
  ['电钻', true],
  [{}, false],
  ['', false],
  [null, false],
  [undefined, false],
])('the answer %o is a prize: %s', (data, expected) => expect(hasPrize(data)).toBe(expected))

// 2 × 24 + 3 gives 51 hours. Minutes stay as they are, while seconds get a leading zero.
test.each([
  [{ days: 2, hours: 3, minutes: 4, seconds: 5 }, '51时4分05秒'],
  [{ days: 0, hours: 0, minutes: 10, seconds: 10 }, '00时10分10秒'],
])('%o is %s', (time, text) => expect(waitText(time)).toBe(text))
