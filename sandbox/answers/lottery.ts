import dayjs from 'dayjs'
import { PrizeType, type LotteryRecord } from '../../src/api/records/promotion'
import { paged, refuse, type Answers } from '../answer'
import { buyerState } from '../buyer'
import { day, now, writtenTime } from '../clock'
import { boardPrizes, lotteryRules, lotteryWinners, prizeName } from '../seed/lottery'
import { draws } from '../trade/lottery'
import { drawnPlace, givePrize } from '../trade/prizes'

const won = boardPrizes.filter(({ prizeType }) => prizeType !== PrizeType.none)

/** What a buyer has won, the latest first. The oldest thing was never collected. */
const recordsOf = buyerState(({ hasPast, world }): LotteryRecord[] =>
  Array.from({ length: hasPast ? 14 : 0 }, (_, index) => ({
    raffleDate: writtenTime(now(world) - (5 + 11 * index) * day),
    prize: prizeName(won[index % won.length]),
    ifInvalid: index === 7 ? 1 : 0,
  })),
)

/** The lottery in which buyers draw for what they have ordered. */
export const lotteryAnswers = {
  'system.raffleList': ({ world, buyer }) => ({
    data: {
      ...lotteryRules,
      raffleDate: [dayjs(now(world)).startOf('month'), dayjs(now(world)).endOf('month')]
        .map(date => date.format('YYYY年M月D日'))
        .join('至'),
      prizeDtos: boardPrizes.map(({ prizeType, prize }) => ({ prizeType, prize })),
      lotteryNum: draws(buyer).left,
    },
  }),

  'system.lottery': ({ world, buyer }) => {
    if (!draws(buyer).left) refuse('您的抽奖次数已用完')
    draws(buyer).left--
    const raffleLocation = drawnPlace(buyer, 1, boardPrizes.length)
    const prize = boardPrizes[raffleLocation - 1]
    if (prize && prize.prizeType !== PrizeType.none) {
      givePrize(buyer, prize)
      recordsOf(buyer).unshift({ raffleDate: writtenTime(now(world)), prize: prizeName(prize) })
    }
    return { data: { raffleLocation } }
  },

  'system.getWinRaffleRecord': () => ({ data: lotteryWinners }),
  'system.getRaffleRecord': ({ buyer, query }) => paged(recordsOf(buyer), query),
} satisfies Answers
