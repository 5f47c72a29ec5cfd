import type { KelboBalance } from '../../src/api/records/member'
import { buyerState, type Buyer } from '../buyer'
import { day, now } from '../clock'
import { draw } from '../seed/shuffle'
import { casesOf } from './cases'
import { kelboPerYuan, mostKelboOf, sources } from './kelboRules'
import type { BigOrder, ShopOrder } from './order'
import { ordersOf } from './orderBook'

export interface Movement {
  source: number
  /** Gained, or used when it is negative. */
  num: number
  time: number
  order?: ShopOrder
  big?: BigOrder
}

/** What a buyer gains otherwise than by orders. */
export const otherMovements = buyerState(({ id, profile, world }): Movement[] =>
  profile.authenticationStatus === '3' ? yearOfPresents(id, now(world)) : [],
)

/** Signing in on most days, and a friend now and then. */
const yearOfPresents = (id: number, time: number): Movement[] => [
  ...Array.from({ length: 365 }, (_, age) => age)
    .filter(age => age > 0 && draw(id, age) % 4)
    .map(age => ({ source: sources.signIn, num: 1 + (draw(id, age) % 5), time: time - age * day })),
  ...[20, 75, 130].map(age => ({ source: sources.friendRegistered, num: 50, time: time - age * day })),
  ...[18, 70].map(age => ({ source: sources.friendOrdered, num: 100, time: time - age * day })),
  { source: sources.bought, num: 500, time: time - 200 * day },
  { source: sources.registration, num: 100, time: time - 366 * day },
]

/** The points that an order brings once it has arrived: a share of what is paid for each line, without fractions. */
export const earnedBy = ({ lines }: ShopOrder) =>
  Math.floor(lines.reduce((sum, { paid, sku }) => sum + paid * Math.round(sku.kelboRatio * 100), 0) / 10_000)

/** All movements, the latest first. Those of orders and cases follow from them. */
export function movementsOf(buyer: Buyer): Movement[] {
  const ofOrders = ordersOf(buyer).flatMap(big =>
    big.orders.flatMap((order): Movement[] => {
      const { created, received, cancelled } = order.times
      const about = { order, big }
      return [
        { source: sources.payment, num: -order.kelbo, time: created, ...about },
        { source: sources.refund, num: cancelled ? order.kelbo : 0, time: cancelled ?? 0, ...about },
        { source: sources.purchase, num: received ? earnedBy(order) : 0, time: received ?? 0, ...about },
      ]
    }),
  )
  const ofCases = casesOf(buyer)
    .filter(({ isQuick, times }) => !isQuick && times.refunded)
    .map(({ order, lines, times }): Movement => {
      const num = lines.reduce((sum, { kelbo }) => sum + kelbo, 0)
      return { source: sources.refund, num, time: times.refunded!, order, big: order.big }
    })
  return [...otherMovements(buyer), ...ofOrders, ...ofCases]
    .filter(({ num }) => num)
    .sort((one, other) => other.time - one.time)
}

export function balanceOf(buyer: Buyer): KelboBalance {
  const movements = movementsOf(buyer)
  const sum = (isCounted: (movement: Movement) => boolean) =>
    movements.filter(isCounted).reduce((total, { num }) => total + num, 0)
  const spent = -sum(({ source }) => source === sources.payment || source === sources.refund)
  return {
    availableNum: sum(() => true),
    totalNum: sum(({ num }) => num > 0),
    usedNum: -sum(({ num }) => num < 0),
    saveMoney: (spent / kelboPerYuan).toFixed(2),
  }
}

/** How many a buyer can use for an amount in cents. */
export const mostKelboFor = (buyer: Buyer, amount: number) =>
  Math.max(0, Math.min(balanceOf(buyer).availableNum, mostKelboOf(amount)))
