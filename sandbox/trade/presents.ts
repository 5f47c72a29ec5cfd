import dayjs from 'dayjs'
import type { SignIn } from '../../src/api/records/member'
import { buyerState, type Buyer } from '../buyer'
import { day, now } from '../clock'
import { friendsOf } from '../seed/friends'
import { friendRewards, registrationReward, signInRewards, sources } from '../seed/kelboRules'
import { draw } from '../seed/shuffle'
import type { BigOrder, ShopOrder } from './order'

/** Kelbo that a buyer has gained or used. */
export interface Movement {
  source: number
  /** Gained, or used when it is negative. */
  num: number
  time: number
  /** What it belongs to: a shop's order, or a whole one. */
  order?: ShopOrder
  big?: BigOrder
}

/** What a buyer gains otherwise than by orders. */
export const otherMovements = buyerState('kelboPresents', ({ id, hasPast, world }): Movement[] =>
  hasPast ? yearOfPresents(id, now(world)) : [],
)

/** What waits for somebody who has just registered. Who had a shop before has done with it. */
export const welcome = buyerState('welcomeGifts', ({ hasPast }) => ({
  kelbo: hasPast ? 0 : registrationReward,
  coupons: !hasPast,
}))

export function claimWelcomeKelbo(buyer: Buyer) {
  otherMovements(buyer).unshift(registrationPresent(now(buyer.world)))
  welcome(buyer).kelbo = 0
}

const registrationPresent = (time: number): Movement => ({
  source: sources.registration,
  num: registrationReward,
  time,
})

function yearOfPresents(id: number, time: number): Movement[] {
  const ago = (days: number, source: number, num: number) => ({ source, num, time: time - days * day })
  return [
    ...yearOfSignIns(id, time),
    ...friendsOf(id).flatMap(({ registered, ordered }) => [
      ago(registered, sources.friendRegistered, friendRewards.registered),
      ...(ordered ? [ago(ordered, sources.friendOrdered, friendRewards.ordered)] : []),
    ]),
    ago(200, sources.bought, 500),
    registrationPresent(time - 366 * day),
  ]
}

/** On most days. */
function yearOfSignIns(id: number, time: number) {
  const ages = Array.from({ length: 365 }, (_, index) => 365 - index)
  let daysInRow = 0
  return ages.flatMap(age => {
    daysInRow = draw(id, age + 2) % 4 ? daysInRow + 1 : 0
    return daysInRow ? [signInMovement(daysInRow, time - age * day)] : []
  })
}

const signInMovement = (daysInRow: number, time: number): Movement => ({
  source: sources.signIn,
  num: signInRewards[(daysInRow - 1) % signInRewards.length],
  time,
})

/** Signs a buyer in for today. A second time changes nothing. */
export function signIn(buyer: Buyer): SignIn {
  const time = now(buyer.world)
  const isSigned = (daysAgo: number) =>
    otherMovements(buyer).some(
      ({ source, time: signed }) =>
        source === sources.signIn && dayjs(time).subtract(daysAgo, 'day').isSame(signed, 'day'),
    )
  let daysInRow = 1
  while (isSigned(daysInRow)) daysInRow++
  const today = signInMovement(daysInRow, time)
  const isFirst = !isSigned(0)
  if (isFirst) otherMovements(buyer).unshift(today)
  const cycle = signInRewards.length
  return {
    ifSign: isFirst ? 1 : 0,
    accumulateDayNum: ((daysInRow - 1) % cycle) + 1,
    consecutiveDay: cycle,
    dayNum: isFirst ? today.num : 0,
  }
}
