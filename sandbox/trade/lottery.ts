import { PrizeType, type LotteryRecord } from '../../src/api/records/promotion'
import { buyerState } from '../buyer'
import { day, now, writtenTime } from '../clock'
import { boardPrizes, prizeName } from '../seed/lottery'

/** How often a buyer can still draw in the lottery. Each order that is paid for earns one more draw. */
export const draws = buyerState('lotteryDraws', ({ hasPast }) => ({ left: hasPast ? 3 : 0 }))

const won = boardPrizes.filter(({ prizeType }) => prizeType !== PrizeType.none)

/** What a buyer has won, the latest first. The oldest thing was never collected. */
export const lotteryRecords = buyerState('lotteryRecords', ({ hasPast, world }): LotteryRecord[] =>
  Array.from({ length: hasPast ? 14 : 0 }, (_, index) => ({
    raffleDate: writtenTime(now(world) - (5 + 11 * index) * day),
    prize: prizeName(won[index % won.length]),
    ifInvalid: index === 7 ? 1 : 0,
  })),
)
