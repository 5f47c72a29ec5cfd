import type { Buyer } from '../buyer'
import { now } from '../clock'
import { kelboBoughtFor, sources } from '../seed/kelboRules'
import { worldState, type World } from '../world'
import { toYuan } from './cents'
import type { ShopOrder } from './order'
import { may, payOrder } from './orderLife'
import { otherMovements } from './presents'

/** Something that is no shop's order, and is paid for all the same. */
interface OtherPurchase {
  /** What it costs by now in cents, as long as it can be paid for. */
  due: () => number | undefined
  pay: () => void
}

/** A payment that the buyer makes outside of the app. */
export interface Payment {
  serial: string
  buyer: Buyer
  /** A key of the dictionary "fin_pay_mode". */
  mode: 'wechat' | 'alipay'
  /** In cents. */
  amount: number
  /** What it pays for: shops' orders, or something else. Without either it buys Kelbo. */
  orders: ShopOrder[]
  other?: OtherPurchase
  outcome: 'open' | 'success' | 'failed'
}

/** What some orders cost, in cents. */
export const amountOf = (orders: ShopOrder[]) => orders.reduce((sum, { sums }) => sum + sums.payable, 0)

export const payments = worldState('payments', () => new Map<string, Payment>())

export function startPayment(
  buyer: Buyer,
  terms: Pick<Payment, 'mode' | 'amount' | 'orders' | 'other'>,
): Payment {
  const serial = `PAY${buyer.world.nextId()}`
  const payment: Payment = { ...terms, serial, buyer, outcome: 'open' }
  payments(buyer.world).set(serial, payment)
  return payment
}

/** What the cashier is told: what to collect, and where to report the outcome. */
export const cashierTerms = ({ serial, amount }: Payment) => ({
  paySerialNum: serial,
  payAmount: toYuan(amount).toFixed(2),
  notifyUrl: '/sandbox/settlePayment',
})

/** Some of the orders have been taken to a cashier before. */
export const wasStarted = (world: World, orders: ShopOrder[]) =>
  [...payments(world).values()].some(
    payment => payment.outcome === 'open' && payment.orders.some(order => orders.includes(order)),
  )

/**
 * Ends the payment with a number, or the newest that is open, and tells how. Money for orders that have ended meanwhile,
 * or cost something else by now, goes back.
 */
export function settlePayment(world: World, serial: string, isPaid: boolean): Payment['outcome'] {
  const payment = serial
    ? payments(world).get(serial)
    : [...payments(world).values()].findLast(({ outcome }) => outcome === 'open')
  if (!payment) throw new Error(serial ? `No payment has the number ${serial}.` : 'No payment is open.')
  if (payment.outcome === 'success') return 'success'
  payment.outcome = isPaid && isDue(payment) ? 'success' : 'failed'
  if (payment.outcome === 'success') deliver(payment)
  return payment.outcome
}

function isDue({ orders, other, amount }: Payment) {
  if (other) return other.due() === amount
  return !orders.length || (orders.every(order => may(order, 'pay')) && amountOf(orders) === amount)
}

/** Gives what has been paid for. */
function deliver({ buyer, orders, other, amount, mode }: Payment) {
  if (other) return other.pay()
  for (const order of orders) payOrder(order, mode)
  if (orders.length) return
  otherMovements(buyer).unshift({
    source: sources.bought,
    num: kelboBoughtFor(amount),
    time: now(buyer.world),
  })
}
