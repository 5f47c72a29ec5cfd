import { buyerState, type Buyer } from '../buyer'
import { now } from '../clock'
import { sources } from '../seed/kelboRules'
import type { Winnings } from '../seed/raffles'
import { draw } from '../seed/shuffle'
import { giveCoupon } from './coupons'
import { otherMovements } from './presents'

export function givePrize(buyer: Buyer, { kelbo, couponId }: Winnings) {
  if (kelbo) otherMovements(buyer).unshift({ source: sources.raffle, num: kelbo, time: now(buyer.world) })
  if (couponId) giveCoupon(buyer, couponId)
}

/** What the next draws of a buyer bring, as far as somebody has said so. */
const decided = buyerState('decidedDraws', (): number[] => [])

export const decideDraw = (buyer: Buyer, place: number) => void decided(buyer).push(place)

/** The place of what a buyer draws. */
export const drawnPlace = (buyer: Buyer, first: number, last: number) =>
  decided(buyer).shift() ?? first + (draw(buyer.id, buyer.world.nextId()) % (last - first + 1))
