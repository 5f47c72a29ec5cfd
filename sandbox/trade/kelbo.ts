import type { KelboBalance } from '../../src/api/records/member'
import type { Buyer } from '../buyer'
import { casesOf } from './cases'
import { kelboPerYuan, mostKelboOf, sources } from '../seed/kelboRules'
import type { ShopOrder } from './order'
import { ordersOf } from './orderBook'
import { otherMovements, type Movement } from './presents'

/** The points that an order brings once it has arrived: a share of what is paid for each line, without fractions. */
export const earnedBy = ({ lines }: ShopOrder) =>
  Math.floor(lines.reduce((sum, { paid, sku }) => sum + paid * Math.round(sku.kelboRatio * 100), 0) / 10_000)

const sum = <Item>(items: Item[], numberOf: (item: Item) => number) =>
  items.reduce((total, item) => total + numberOf(item), 0)

/** All movements, the latest first. Those of orders and cases follow from them. */
export function movementsOf(buyer: Buyer): Movement[] {
  const ofOrders = ordersOf(buyer).flatMap((big): Movement[] => [
    { source: sources.payment, num: -sum(big.orders, ({ kelbo }) => kelbo), time: big.created, big },
    ...big.orders.flatMap((order): Movement[] => {
      const { received, cancelled } = order.times
      const about = { order, big }
      return [
        { source: sources.refund, num: cancelled ? order.kelbo : 0, time: cancelled ?? 0, ...about },
        { source: sources.purchase, num: received ? earnedBy(order) : 0, time: received ?? 0, ...about },
      ]
    }),
  ])
  const ofCases = casesOf(buyer)
    // What a cancelled order gives back is counted already.
    .filter(({ order, times }) => !order.times.cancelled && times.refunded)
    .map(({ order, lines, times }): Movement => {
      const num = sum(lines, ({ kelbo }) => kelbo)
      return { source: sources.refund, num, time: times.refunded!, order, big: order.big }
    })
  return [...otherMovements(buyer), ...ofOrders, ...ofCases]
    .filter(({ num }) => num)
    .sort((one, other) => other.time - one.time)
}

export function balanceOf(buyer: Buyer): KelboBalance {
  const movements = movementsOf(buyer)
  const come = (isCounted: (movement: Movement) => boolean) =>
    sum(movements.filter(isCounted), ({ num }) => num)
  const spent = -come(({ source }) => source === sources.payment || source === sources.refund)
  return {
    availableNum: come(() => true),
    totalNum: come(({ num }) => num > 0),
    usedNum: -come(({ num }) => num < 0),
    saveMoney: (spent / kelboPerYuan).toFixed(2),
  }
}

/** How many a buyer can use for an amount in cents. */
export const mostKelboFor = (buyer: Buyer, amount: number) =>
  Math.max(0, Math.min(balanceOf(buyer).availableNum, mostKelboOf(amount)))
