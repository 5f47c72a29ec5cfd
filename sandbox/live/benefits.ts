/*
 * Hands out coupons and kelbo during live shows, in rounds of ten minutes. The benefits of a round
 * are made when first asked for and then kept in the world, so that all its buyers draw on the
 * same counts. Chips list them, a check tells a buyer how things stand, and a claim lowers the
 * count. Since a check can use up the last one, it affects the claim that follows.
 */
import {
  ClaimFlag,
  type CouponCheck,
  type KelboCheck,
  type LiveBenefitChip,
} from '../../src/api/records/live'
import { refuse } from '../answer'
import { buyerState, type Buyer } from '../buyer'
import { minute, now, phoneTime, writtenTime } from '../clock'
import { sources } from '../seed/kelboRules'
import { claimCoupon, couponRecord, findCoupon, isClaimed } from '../trade/coupons'
import { otherMovements } from '../trade/presents'
import { worldState, type World } from '../world'
import { liveShows, isOn, type LiveShow } from './shows'

const length = 10 * minute

/** What a show hands out again and again. Of some only one is left, and others are quicker. */
const handOuts = [
  { couponId: 7411, count: 60 },
  { couponId: 7102, count: 35 },
  { couponId: 7103, count: 1 },
  { kelbo: 20, count: 80 },
  { kelbo: 50, count: 1 },
] as const

interface Benefit {
  id: number
  couponId?: number
  kelbo?: number
  count: number
}

const benefits = worldState('liveBenefits', () => new Map<number, Benefit>())
/**
 * Holds the benefit objects themselves, so it works only while benefitsOf returns the same object
 * for the same id.
 */
const claimedKelbo = buyerState('liveKelboClaimed', () => new Set<Benefit>())

/** Which round of benefits a show is in. */
export const roundOf = (world: World, show: LiveShow) => Math.floor((now(world) - show.begin) / length)

/** Those of the present round. */
function benefitsOf(world: World, show: LiveShow): Benefit[] {
  if (!isOn(show)) return []
  // Show 12 in round 3 gets (120000 + 3) * 10 = 1200030, so its five benefits have the ids 1200030
  // to 1200034. The factors leave room for ten benefits a round and 10000 rounds a show; beyond
  // that, ids would collide.
  const first = (show.activityId * 10_000 + roundOf(world, show)) * 10
  return handOuts.map((handOut, place) => {
    const id = first + place
    // A new benefit is a copy, so lowering its count leaves handOuts as it is and the next round
    // begins with full counts.
    const benefit = benefits(world).get(id) ?? { id, ...handOut }
    benefits(world).set(id, benefit)
    return benefit
  })
}

export function chipsOf(world: World, show: LiveShow, kind: 'couponId' | 'kelbo'): LiveBenefitChip[] {
  // The present round ends where the next begins: 25 minutes into a show it is round 2, which ends
  // at minute 30.
  const end = show.begin + (roundOf(world, show) + 1) * length
  return benefitsOf(world, show)
    .filter(benefit => benefit[kind])
    .map(({ id, count }) => ({
      id,
      endTime: writtenTime(phoneTime(world, end)),
      count,
      countDownSeconds: end - now(world),
    }))
}

const findBenefit = (world: World, isWanted: (benefit: Benefit) => boolean) =>
  liveShows(world)
    .flatMap(show => benefitsOf(world, show))
    .find(isWanted) ?? refuse('活动已结束')

/** Whoever looks at the last one is not alone. */
function look(benefit: Benefit) {
  // A claim after this finds a count of 0 and is told soldOut. Larger counts aren't touched by a
  // check.
  if (benefit.count === 1) benefit.count = 0
}

export function checkCoupon(buyer: Buyer, id: string): CouponCheck {
  const benefit = findBenefit(buyer.world, item => item.id === Number(id))
  const coupon = findCoupon(benefit.couponId) ?? refuse('优惠券不存在')
  look(benefit)
  return { canGetFlag: isClaimed(buyer, coupon) ? 0 : 1, data: couponRecord(buyer, coupon) }
}

/** Goes by the id of the coupon itself. */
export function takeCoupon(buyer: Buyer, couponId: string) {
  const benefit = findBenefit(buyer.world, item => item.couponId === Number(couponId))
  if (!benefit.count) return { flag: ClaimFlag.soldOut }
  // Claimed before the count goes down, so if this throws, the count stays as it was.
  claimCoupon(buyer, couponId)
  benefit.count -= 1
  return {}
}

export function checkKelbo(buyer: Buyer, id: string): KelboCheck {
  const benefit = findBenefit(buyer.world, item => item.id === Number(id))
  const isTaken = claimedKelbo(buyer).has(benefit)
  look(benefit)
  return { canGetFlag: isTaken ? 0 : 1, count: isTaken ? benefit.kelbo! : 0 }
}

export function takeKelbo(buyer: Buyer, id: string) {
  const { world } = buyer
  const benefit = findBenefit(world, item => item.id === Number(id))
  // Comes before the look at the count, so whoever has claimed already hears this even when none
  // is left.
  if (claimedKelbo(buyer).has(benefit)) refuse('您已领取过')
  // The id of a coupon's benefit is found as well, but it has no kelbo and ends in this refusal.
  const num = benefit.kelbo ?? refuse('活动已结束')
  if (!benefit.count) return { count: 0, flag: ClaimFlag.soldOut }
  benefit.count -= 1
  claimedKelbo(buyer).add(benefit)
  otherMovements(buyer).unshift({ source: sources.liveShow, num, time: now(world) })
  return { count: num }
}
