/*
 * Checks how paying, refunding and the passing of time show in the purchase activities. Amounts
 * are compared before and after an order is paid and refunded, and the world's clock is moved to
 * let activities end.
 */
import dayjs from 'dayjs'
import { beforeEach, expect, test } from 'vitest'
import type { Buyer } from '../buyer'
import { day, moveTime, now } from '../clock'
import { ask, buyerOf, newWorld } from '../testing'
import { draws } from '../trade/lottery'
import { ordersOf } from '../trade/orderBook'
import { may, payOrder, refundOrder } from '../trade/orderLife'

let buyer: Buyer
beforeEach(() => void (buyer = buyerOf(newWorld())))

const running = async () => (await ask(buyer, 'bill.getActivityProcess')).data!

test('a paid order counts in all activities, until its money goes back, and earns a draw', async () => {
  const order = ordersOf(buyer)
    .flatMap(({ orders }) => orders)
    .find(one => may(one, 'pay'))!
  const amounts = async () => (await running()).map(({ broughtAmount }) => Number(broughtAmount))
  const before = await amounts()
  // Taken out as a number before the payment, to compare with what `draws` says afterwards.
  const { left } = draws(buyer)
  payOrder(order, 'wechat')
  // Order sums are in hundredths of the activities' unit, and freight doesn't count: 10500 payable
  // with 500 freight raises each amount by 100. `closeTo` allows for floating-point rounding.
  const raised = before.map(amount =>
    expect.closeTo(amount + (order.sums.payable - order.sums.freight) / 100),
  )
  expect(await amounts()).toEqual(raised)
  expect(draws(buyer).left).toBe(left + 1)
  refundOrder(order, '不想要了')
  expect(await amounts()).toEqual(before)
})

test('activities end, and are found in their months', async () => {
  const inMonth = async (format: string, months = 0) => {
    const dateStr = dayjs(now(buyer.world)).subtract(months, 'month').format(format)
    return (await ask(buyer, 'bill.getLastMouth', { query: { dateStr } })).data!
  }
  expect((await ask(buyer, 'me.activity')).over3Flag).toBe(true)
  const titles = async (format: string) => (await inMonth(format)).map(({ title }) => title)
  // A month is understood with and without its leading zero, as '2024-3' and '2024-03'.
  expect(await titles('YYYY-M')).toEqual(await titles('YYYY-MM'))
  expect((await inMonth('YYYY-M', 2)).some(({ status }) => status !== 20)).toBe(true)
  expect(await inMonth('YYYY-M', 12)).toEqual([])
  // Sixty days on, whatever ran at the start must be over.
  await moveTime(buyer.world, 60 * day)
  expect(await ask(buyer, 'me.activity')).toMatchObject({ hasActivity: false, data: [] })
})
