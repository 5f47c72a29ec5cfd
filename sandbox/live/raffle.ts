import type { LiveRaffle, RaffleCheck } from '../../src/api/records/live'
import { refuse } from '../answer'
import { buyerState, type Buyer } from '../buyer'
import { minute, now } from '../clock'
import { sources } from '../seed/kelboRules'
import { otherMovements } from '../trade/presents'
import type { World } from '../world'
import { isOn, liveShows, type LiveShow } from './shows'

/** A show holds one raffle after the other, each of which opens after a minute. */
const length = 5 * minute
const wait = minute
const prizes = [100, 50, 200]

const prizeOf = (id: number) => prizes[id % prizes.length]

/** What a buyer has drawn: whether he has won, by raffle. */
const draws = buyerState('liveRaffleDraws', () => new Map<number, boolean>())

export function raffleOf(world: World, show: LiveShow): LiveRaffle | null {
  if (!isOn(show)) return null
  const time = now(world) - show.begin
  const number = Math.floor(time / length)
  const raffleId = show.activityId * 10_000 + number
  return {
    raffleId,
    countDownSeconds: Math.max(0, number * length + wait - time),
    prizeStr: `${prizeOf(raffleId)}个Kelbo`,
  }
}

const findRaffle = (world: World, id: string) =>
  liveShows(world)
    .map(show => raffleOf(world, show))
    .find(raffle => raffle?.raffleId === Number(id)) ?? refuse('抽奖已结束')

export function checkRaffle(buyer: Buyer, id: string): RaffleCheck {
  const { countDownSeconds } = findRaffle(buyer.world, id)
  const hasWon = draws(buyer).get(Number(id))
  return { haveGetFlag: hasWon === undefined ? 0 : 1, countDownSeconds, winFLag: hasWon ? 1 : 0 }
}

/** A buyer wins the first one, and then every other. Without a prize the answer has no data. */
export function draw(buyer: Buyer, id: string) {
  const { countDownSeconds, prizeStr } = findRaffle(buyer.world, id)
  if (countDownSeconds) refuse('抽奖还未开始')
  if (draws(buyer).has(Number(id))) refuse('您已参与过本次抽奖')
  const hasWon = draws(buyer).size % 2 === 0
  draws(buyer).set(Number(id), hasWon)
  if (!hasWon) return null
  otherMovements(buyer).unshift({
    source: sources.raffle,
    num: prizeOf(Number(id)),
    time: now(buyer.world),
  })
  return { prizeStr }
}
