import dayjs from 'dayjs'
import { PrizeType } from '../../src/api/records/promotion'
import { paged, refuse, type Answers } from '../answer'
import { now, writtenTime } from '../clock'
import { boardPrizes, lotteryRules, lotteryWinners, prizeName } from '../seed/lottery'
import { draws, lotteryRecords } from '../trade/lottery'
import { drawnPlace, givePrize } from '../trade/prizes'

/** The lottery in which buyers draw for what they have ordered. */
export const answers = {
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
      lotteryRecords(buyer).unshift({ raffleDate: writtenTime(now(world)), prize: prizeName(prize) })
    }
    return { data: { raffleLocation } }
  },

  'system.getWinRaffleRecord': () => ({ data: lotteryWinners }),
  'system.getRaffleRecord': ({ buyer, query }) => paged(lotteryRecords(buyer), query),
} satisfies Answers
