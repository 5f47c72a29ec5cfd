import dayjs from 'dayjs'
import { paged, type Answers } from '../answer'
import { now } from '../clock'
import { boardPrizes, lotteryRules, lotteryWinners } from '../seed/lottery'
import { drawInLottery, draws, lotteryRecords } from '../trade/lottery'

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

  'system.lottery': ({ buyer }) => ({ data: { raffleLocation: drawInLottery(buyer) } }),

  'system.getWinRaffleRecord': () => ({ data: lotteryWinners }),
  'system.getRaffleRecord': ({ buyer, query }) => paged(lotteryRecords(buyer), query),
} satisfies Answers
