/*
 * Holds the lottery's board, its texts and a fixed list of winners. Three small builders give the
 * prizes one shape, in which only Kelbo prizes carry a number.
 */
import { PrizeType } from '../../src/api/records/promotion'

const kelbo = (num: number) => ({ prizeType: PrizeType.kelbo, prize: `${num}个`, kelbo: num })
const thing = (prize: string) => ({ prizeType: PrizeType.item, prize })
const nothing = { prizeType: PrizeType.none, prize: '谢谢参与' }

/** What can be drawn in the lottery, in the order of its board. */
export const boardPrizes: { prizeType: PrizeType; prize: string; kelbo?: number }[] = [
  kelbo(10),
  nothing,
  thing('不锈钢保温杯'),
  kelbo(50),
  nothing,
  kelbo(100),
  thing('劳保手套'),
  kelbo(20),
]

/**
 * The number decides the wording: kelbo(50) gives 50个Kelbo, as in the winners' list, while things
 * keep their prize text.
 */
export const prizeName = ({ prize, kelbo: num }: (typeof boardPrizes)[number]) =>
  num ? `${num}个Kelbo` : prize

export const lotteryRules = {
  raffleName: '进货抽好礼',
  raffleRemark: '在五金Quellan下单并付款的认证门店。每付款一个订单，获得一次抽奖机会。',
}

export const lotteryWinners = [
  ['王**', '50个Kelbo'],
  ['陈**', '不锈钢保温杯'],
  ['林**', '10个Kelbo'],
  ['应**', '劳保手套'],
  ['徐**', '100个Kelbo'],
].map(([buyerName, prize]) => ({ buyerName, prize }))
