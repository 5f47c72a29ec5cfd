import { is } from '@/api/codes'
import { PrizeType, type LotteryBoard, type LotteryWinner } from '@/api/records/promotion'
import { IMG_URL } from '@/env'

export const lotteryPicture = (name: string) => `${IMG_URL}/static/module/lotteryDraw/${name}.png`

/** A field of the board. */
export interface BoardCell {
  name: string
  prize: string
  /** Only Kelbo have a picture of their own there. */
  isKelbo: boolean
}

/** The fields that the light passes, three in a row; the one in their middle starts a draw. */
const way = [0, 1, 2, 3, 5, 6, 7, 8]
export const startPlace = 4

const names = { [PrizeType.none]: '谢谢参与', [PrizeType.kelbo]: 'Kelbo' }

export function boardCells({ prizeDtos, lotteryNum }: LotteryBoard): BoardCell[] {
  const cells = prizeDtos.slice(0, way.length).map(({ prizeType, prize }) => ({
    name: prizeType in names ? names[prizeType as keyof typeof names] : prize,
    prize,
    isKelbo: is(prizeType, PrizeType.kelbo),
  }))
  cells.splice(startPlace, 0, { name: '开始抽奖', prize: String(lotteryNum ?? 0), isKelbo: false })
  return cells
}

/** The way of the light to the prize with this number; none to one that isn't on the board. */
export const wayTo = (raffleLocation: unknown) => {
  const number = Number(raffleLocation)
  return number > 0 && number <= way.length ? way.slice(0, number) : []
}

export const wayToNothing = ({ prizeDtos }: LotteryBoard) =>
  wayTo(prizeDtos.findIndex(({ prizeType }) => is(prizeType, PrizeType.none)) + 1)

/** One line with all who have won lately. */
export const winnersText = (winners: LotteryWinner[]) =>
  winners
    .map(({ buyerName, prize }) => `恭喜${buyerName ?? ''}刚刚抽中了${prize ?? ''}${'\u00a0'.repeat(7)}`)
    .join('')
