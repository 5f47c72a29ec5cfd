/*
 * Checks the pure functions behind the lottery board: how prizes are laid out around the start
 * button, which fields the light passes, and how winners are told of in one line.
 */
import { expect, test } from 'vitest'
import { PrizeType, type LotteryBoard } from '@/api/records/promotion'
import { boardCells, startPlace, wayTo, winnersText } from './board'

test('the prizes stand around the button that starts a draw', () => {
  // Nine prizes for eight places: the last one, 手套6, is cut off before the start button goes in at
  // index 4.
  const prizeDtos: LotteryBoard['prizeDtos'] = [
    { prizeType: PrizeType.kelbo, prize: '10个' },
    { prizeType: '0', prize: '' },
    ...Array.from({ length: 7 }, (_, index) => ({ prizeType: PrizeType.item, prize: `手套${index}` })),
  ]
  const cells = boardCells({ prizeDtos, raffleName: '', raffleDate: '', raffleRemark: '' })
  expect(cells.map(({ name }) => name)).toEqual([
    'Kelbo',
    '谢谢参与',
    '手套0',
    '手套1',
    '开始抽奖',
    '手套2',
    '手套3',
    '手套4',
    '手套5',
  ])
  // Without a lotteryNum the button shows 0 draws.
  expect(cells[startPlace].prize).toBe('0')
})

// Prize 5 ends on field 5, not 4, because the light skips the button in the middle.
test.each([
  [1, [0]],
  ['4', [0, 1, 2, 3]],
  [5, [0, 1, 2, 3, 5]],
  [8, [0, 1, 2, 3, 5, 6, 7, 8]],
  [0, []],
  [-1, []],
  [9, []],
  [undefined, []],
])('the light goes to prize %s over %o', (raffleLocation, way) => expect(wayTo(raffleLocation)).toEqual(way))

test('each winner is told of', () => {
  const gap = '\u00a0'.repeat(7)
  const winners = ['王**', '陈**'].map(buyerName => ({ buyerName, prize: '手套' }))
  expect(winnersText(winners)).toBe(`恭喜王**刚刚抽中了手套${gap}恭喜陈**刚刚抽中了手套${gap}`)
  expect(winnersText([{ prize: '手套' }])).toBe(`恭喜刚刚抽中了手套${gap}`)
  expect(winnersText([])).toBe('')
})
