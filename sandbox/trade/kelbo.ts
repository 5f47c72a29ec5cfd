import type { KelboBalance } from '../../src/api/records/member'
import type { Buyer } from '../buyer'
import { kelboPerYuan, mostKelboOf, sources } from '../seed/kelboRules'
import { casesOf } from './cases'
import { earnedBy, type BigOrder, type ShopOrder } from './order'
import { ordersOf } from './orderBook'
import { otherMovements, type Movement } from './presents'

const sum = <Item>(items: Item[], numberOf: (item: Item) => number) =>
  items.reduce((total, item) => total + numberOf(item), 0)

/** All movements, the latest first. Those of orders and cases follow from them. */
export function movementsOf(buyer: Buyer): Movement[] {
  const refunds = casesOf(buyer).filter(({ times }) => times.refunded)
  const unearned = (order: ShopOrder) => sum(refunds, item => (item.order === order ? item.unearned : 0))
  const ofOrders = ordersOf(buyer).flatMap((big): Movement[] => [
    ...usesIn(big),
    ...big.orders.flatMap((order): Movement[] => {
      const { received, cancelled } = order.times
      const about = { order, big }
      return [
        { source: sources.refund, num: cancelled ? order.kelbo : 0, time: cancelled ?? 0, ...about },
        {
          source: sources.purchase,
          num: received ? earnedBy(order) + unearned(order) : 0,
          time: received ?? 0,
          ...about,
        },
      ]
    }),
  ])
  const ofCases = refunds
    // What a cancelled order gives back is counted already.
    .filter(({ order }) => !order.times.cancelled)
    .flatMap(({ order, lines, times, unearned: lost }): Movement[] => {
      const about = { time: times.refunded!, order, big: order.big }
      return [
        { source: sources.refund, num: sum(lines, ({ kelbo }) => kelbo), ...about },
        { source: sources.purchase, num: -lost, ...about },
      ]
    })
  return [...otherMovements(buyer), ...ofOrders, ...ofCases]
    .filter(({ num }) => num)
    .sort((one, other) => other.time - one.time)
}

/** Kelbo are used when an order is placed, or when it is paid together with others. */
function usesIn(big: BigOrder): Movement[] {
  const times = new Set(big.orders.map(({ times }) => times.deducted ?? big.created))
  return [...times].map(time => ({
    source: sources.payment,
    num: -sum(big.orders, order => ((order.times.deducted ?? big.created) === time ? order.kelbo : 0)),
    time,
    big,
  }))
}

export function balanceOf(buyer: Buyer): KelboBalance {
  const movements = movementsOf(buyer)
  const come = (isCounted: (movement: Movement) => boolean) =>
    sum(movements.filter(isCounted), ({ num }) => num)
  const spent = -come(({ source }) => source === sources.payment || source === sources.refund)
  return {
    // An order that is returned takes along what it has brought, also when that is spent already.
    availableNum: Math.max(
      0,
      sum(movements, ({ num }) => num),
    ),
    totalNum: come(({ num }) => num > 0),
    usedNum: -come(({ num }) => num < 0),
    saveMoney: (spent / kelboPerYuan).toFixed(2),
  }
}

/** How many a buyer can use for an amount in cents. */
export const mostKelboFor = (buyer: Buyer, amount: number) =>
  Math.max(0, Math.min(balanceOf(buyer).availableNum, mostKelboOf(amount)))
