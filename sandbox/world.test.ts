/*
 * Checks that a new world comes out alike whichever piece of state is read first, and that its
 * clock carries out what was due while nobody read it. Both tests look at the orders of a buyer.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { BuyerOrderStatus } from '../src/api/records/order'
import type { Buyer } from './buyer'
import { hour, moveTime, now } from './clock'
import { ask, buyerOf, newWorld } from './testing'
import { ordersOf } from './trade/orderBook'

afterEach(() => void vi.useRealTimers())

it('begins alike whatever is asked first', async () => {
  vi.useFakeTimers({ now: new Date('2027-01-02T10:00:00'), toFake: ['Date'] })
  const [one, other] = [buyerOf(newWorld()), buyerOf(newWorld())]
  // Only this world has its bills read before its orders. Were ids given out in order of first
  // reading, the numbers would differ.
  await ask(other, 'bill.browseList')
  const numbers = (buyer: Buyer) => ordersOf(buyer).map(({ no }) => no)
  expect(numbers(other)).toEqual(numbers(one))
})

it('lets what waits from the beginning happen at its own moment, though nobody has looked at it', async () => {
  const world = newWorld()
  const begun = now(world)
  await moveTime(world, 24 * hour)
  const ended = ordersOf(buyerOf(world))
    .flatMap(({ orders }) => orders)
    .filter(({ times: { cancelled = 0 } }) => cancelled >= begun)
  // With an empty list the loop below would pass without checking anything.
  expect(ended).not.toEqual([])
  for (const { status, times } of ended) {
    expect(status).toBe(BuyerOrderStatus.cancelled)
    expect(Math.round((times.cancelled! - times.created) / hour)).toBe(12)
  }
})
