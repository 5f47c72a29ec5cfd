/*
 * Decides who may draw in a raffle, what comes out, and what a buyer sees of it. The raffles
 * belong to the world and are changed in place, by closing and by new winners, while results are
 * kept for each buyer and begin with the seeded draws. A draw passes its checks, gets a place, is
 * stored, and only then hands out a prize.
 */
import { RaffleType, type ClientRaffle, type PrizeDrawResult } from '../../src/api/records/promotion'
import { refuse } from '../answer'
import { buyerState, type Buyer } from '../buyer'
import { now, writtenTime } from '../clock'
import { seededRaffles, type Raffle } from '../seed/raffles'
import { serviceCentres } from '../seed/serviceCentres'
import { worldState, type World } from '../world'
import { boughtFor } from './orderBook'
import { drawnPlace, givePrize } from './prizes'

export const raffles = worldState('raffles', world => seededRaffles(now(world)))

export const findRaffle = (world: World, id: unknown) =>
  raffles(world).find(raffle => raffle.id === Number(id)) ?? refuse('抽奖活动不存在')

/** Nobody draws in it any more. */
export const isClosed = (world: World, { countsUntil }: Raffle) => countsUntil <= now(world)

/**
 * Neither time may stay in the future, so isClosed holds at once and the span in which purchases
 * count ends now. A time already past is kept, so closing twice changes nothing.
 */
export function closeRaffle(world: World, raffle: Raffle) {
  const time = now(world)
  raffle.begins = Math.min(raffle.begins, time)
  raffle.countsUntil = Math.min(raffle.countsUntil, time)
}

/** What a buyer has drawn, by the ids of the raffles. */
const drawnBy = buyerState(
  'rafflesDrawn',
  ({ id, world }) =>
    new Map(
      raffles(world)
        .filter(({ drawn }) => id in drawn)
        .map(raffle => [raffle.id, resultOf(raffle, raffle.drawn[id], raffle.begins)]),
    ),
)

/** What a place stands for: 0 for no prize, and one beyond the list for a prize that the raffle doesn't show. */
function resultOf({ id, prizes }: Raffle, place: number, time: number): PrizeDrawResult {
  const drawTime = writtenTime(time)
  if (!place) return { drawStatus: 'no_winning', drawTime }
  // In raffle 7 with three prizes, place 5 gets the prize id 705 and the picture of the first
  // prize.
  const {
    id: winningPrizeId,
    prize,
    prizeUrl,
  } = prizes[place - 1] ?? {
    id: id * 100 + place,
    prize: '神秘大奖',
    prizeUrl: prizes[0].prizeUrl,
  }
  return { drawStatus: 'winning', winningPrizeId, prize, prizeUrl, drawTime }
}

/**
 * Returns importFlag for a raffle by list and fullAmountFlag for the others. drawIn relies on the
 * one that doesn't apply being undefined.
 */
function qualification(buyer: Buyer, raffle: Raffle) {
  if (raffle.type === RaffleType.byList) return { importFlag: raffle.listed.includes(buyer.id) ? 1 : 0 }
  const activityAmount = boughtFor(buyer, 'paid', raffle.countsFrom, raffle.countsUntil)
  // Rounding to cents removes floating-point residue, so 300 - 299.9 gives 0.1. A remainder that
  // rounds to zero counts as reached.
  const missingAmount = Math.max(0, Math.round((raffle.requirement! - activityAmount) * 100) / 100)
  return { activityAmount, missingAmount, fullAmountFlag: missingAmount ? 0 : 1 }
}

/** A raffle as a buyer sees it. */
export function raffleRecord(buyer: Buyer, raffle: Raffle): ClientRaffle {
  const time = now(buyer.world)
  const { drawStatus = 'no_draw', prize, prizeUrl, drawTime } = drawnBy(buyer).get(raffle.id) ?? {}
  return {
    id: raffle.id,
    raffleName: raffle.name,
    raffleUrl: raffle.banner,
    raffleType: raffle.type,
    ...qualification(buyer, raffle),
    activityBeginDate: writtenTime(raffle.countsFrom),
    activityEndDate: writtenTime(raffle.countsUntil),
    raffleBeginDate: writtenTime(raffle.begins),
    countdownTimeDiff: Math.max(0, Math.ceil((raffle.begins - time) / 1000)),
    description: raffle.description,
    drawStatus,
    prize,
    prizeUrl,
    drawTime,
    prizeList: raffle.prizes,
    winningParticipantList: raffle.winners.slice(0, 10),
  }
}

/** A buyer draws once. */
export function drawIn(buyer: Buyer, raffle: Raffle): PrizeDrawResult {
  const time = now(buyer.world)
  const { importFlag, fullAmountFlag } = qualification(buyer, raffle)
  // The refusals come before drawnPlace, which uses up a decided place, so a refused attempt
  // doesn't cost one.
  if (isClosed(buyer.world, raffle)) refuse('抽奖活动已结束')
  if (raffle.begins > time) refuse('抽奖还没有开始')
  if (!(importFlag ?? fullAmountFlag)) refuse('您未获得抽奖资格')
  if (drawnBy(buyer).has(raffle.id)) refuse('您已参加过本次抽奖')
  // With three prizes the places run from 0 to 3, both included, and 0 wins nothing.
  const place = drawnPlace(buyer, 0, raffle.prizes.length)
  const result = resultOf(raffle, place, time)
  // Stored before the blank returns, since a blank also uses up the buyer's only draw.
  drawnBy(buyer).set(raffle.id, result)
  if (!place) return result
  // A place beyond the list has no entry here, so the empty object brings neither Kelbo nor a
  // coupon.
  givePrize(buyer, raffle.prizes[place - 1] ?? {})
  const centre = serviceCentres.find(({ id }) => id === buyer.profile.serviceProviderId)
  raffle.winners.unshift({
    serviceProviderName: centre?.shortName,
    mobile: buyer.profile.mobile,
    prize: result.prize,
    drawTime: result.drawTime,
  })
  return result
}
