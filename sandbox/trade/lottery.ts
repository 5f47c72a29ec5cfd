import { PrizeType, type LotteryRecord } from '../../src/api/records/promotion'
import { refuse } from '../answer'
import { buyerState, type Buyer } from '../buyer'
import { day, now, writtenTime } from '../clock'
import { boardPrizes, prizeName } from '../seed/lottery'
import { drawnPlace, givePrize } from './prizes'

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

/** Draws once, and gives the place on the board where it has ended. */
export function drawInLottery(buyer: Buyer) {
  if (!draws(buyer).left) refuse('您的抽奖次数已用完')
  draws(buyer).left--
  const place = drawnPlace(buyer, 1, boardPrizes.length)
  const prize = boardPrizes[place - 1]
  if (prize && prize.prizeType !== PrizeType.none) {
    givePrize(buyer, prize)
    const raffleDate = writtenTime(now(buyer.world))
    lotteryRecords(buyer).unshift({ raffleDate, prize: prizeName(prize) })
  }
  return place
}
