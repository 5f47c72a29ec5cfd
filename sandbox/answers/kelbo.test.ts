/*
 * Checks the daily sign-in and the monthly sums against the kelbo balance. Time passes only
 * through moveTime on the buyer's world, so days can be skipped at will.
 */
import dayjs from 'dayjs'
import { beforeEach, expect, test } from 'vitest'
import type { Buyer } from '../buyer'
import { day, moveTime, now } from '../clock'
import { ask, buyerOf, newWorld } from '../testing'

let buyer: Buyer
beforeEach(() => void (buyer = buyerOf(newWorld())))

const balance = async () => (await ask(buyer, 'bill.getBuyerKelbo')).data.availableNum
const signIn = async () => (await ask(buyer, 'me.addBuyerSign')).data

test('who signs in day after day gains more, up to the end of the cycle or a missed day', async () => {
  const before = await balance()
  const first = await signIn()
  expect(first.ifSign).toBe(1)
  // A second sign-in on the same day keeps the streak but gains nothing.
  expect(await signIn()).toEqual({ ...first, ifSign: 0, dayNum: 0 })
  expect(await balance()).toBe(before + first.dayNum)

  let last = first
  // The cycle's length comes from the answer itself, so the test holds for any length.
  while (last.accumulateDayNum < last.consecutiveDay) {
    await moveTime(buyer.world, day)
    const next = await signIn()
    expect(next.accumulateDayNum).toBe(last.accumulateDayNum + 1)
    expect(next.dayNum).toBeGreaterThan(last.dayNum)
    last = next
  }
  await moveTime(buyer.world, day)
  expect((await signIn()).accumulateDayNum).toBe(1)
  // Signing in here brings the streak to two, so the drop to one below can only come from the
  // missed day.
  await moveTime(buyer.world, day)
  await signIn()
  await moveTime(buyer.world, 2 * day)
  expect((await signIn()).accumulateDayNum).toBe(1)
})

test('the months add up to the balance', async () => {
  // This month and the fourteen before it; the sum matches only if no change is older.
  const months = Array.from({ length: 15 }, (_, age) =>
    dayjs(now(buyer.world)).startOf('month').subtract(age, 'month').format('YYYY-MM'),
  )
  const details = await Promise.all(
    months.map(changeMonth => ask(buyer, 'bill.getKelboMonthDetail', { body: { changeMonth } })),
  )
  const sum = details.reduce((total, { data }) => total + data!.totalNum - data!.usedNum, 0)
  expect(sum).toBe(await balance())
})
