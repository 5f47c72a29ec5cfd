/*
 * Draws in raffles and in the lottery with results fixed beforehand, and checks prizes, refusals
 * and the list of closed raffles. `decideDraw` comes before a draw whose result matters, and the
 * balances of Kelbo and coupons are read through their calls before and after.
 */
import { beforeEach, expect, test } from 'vitest'
import type { Buyer } from '../buyer'
import { minute, moveTime, now, writtenTime } from '../clock'
import { boardPrizes } from '../seed/lottery'
import { ask, buyerOf, newWorld } from '../testing'
import { draws } from '../trade/lottery'
import { decideDraw } from '../trade/prizes'
import { closeRaffle, findRaffle } from '../trade/raffles'

let buyer: Buyer
beforeEach(() => void (buyer = buyerOf(newWorld())))

const drawIn = async (clientRaffleId: number) =>
  (await ask(buyer, 'raffle.prizeDraw', { body: { clientRaffleId } })).data!
const kelbo = async () => (await ask(buyer, 'bill.getBuyerKelbo')).data.availableNum
const coupons = async () => (await ask(buyer, 'bill.getBuyerCouponCount')).all

test('a buyer draws once in each raffle, and Kelbo and coupons arrive', async () => {
  const [kelboBefore, couponsBefore] = [await kelbo(), await coupons()]
  // The number chooses the result: 2 wins prize 70102 here, while 0 further down wins nothing.
  decideDraw(buyer, 2)
  expect(await drawIn(701)).toMatchObject({ drawStatus: 'winning', winningPrizeId: 70102 })
  expect(await kelbo()).toBe(kelboBefore + 200)
  await expect(drawIn(701)).rejects.toThrow('您已参加过本次抽奖')

  await moveTime(buyer.world, minute)
  decideDraw(buyer, 3)
  await drawIn(702)
  expect(await coupons()).toBe(couponsBefore + 1)

  decideDraw(buyer, 0)
  expect(await drawIn(704)).toMatchObject({ drawStatus: 'no_winning' })
})

test.each([
  ['who has ordered too little', 703, '您未获得抽奖资格'],
  ['who is not on the list', 705, '您未获得抽奖资格'],
  ['who comes too early', 706, '抽奖还没有开始'],
  ['who comes too late', 704, '抽奖活动已结束'],
])('refuses a buyer %s', async (_who, id, refusal) => {
  // Closed in every case, though only the last one draws in 704; the others use raffles this
  // doesn't touch.
  closeRaffle(buyer.world, findRaffle(buyer.world, 704))
  await expect(drawIn(id)).rejects.toThrow(refusal)
})

test('a raffle that is closed has ended', async () => {
  const raffle = findRaffle(buyer.world, 704)
  closeRaffle(buyer.world, raffle)
  // The month is taken from the raffle's own beginning, as the first seven characters, like
  // '2024-05', because the closed list is asked for by month.
  const body = { raffleBeginDateMonth: writtenTime(raffle.begins).slice(0, 7) }
  const query = { pageNum: '1', pageSize: '20' }
  const { rows } = (await ask(buyer, 'raffle.getClientRaffleClosedList', { body, query })).data!
  expect(rows.map(({ id }) => id)).toContain(704)
  const today = writtenTime(now(buyer.world))
  // Compared as text, which works for times written alike with the year first. Closing 704 must
  // also have brought its end forward, or it would show up here.
  expect(rows.filter(({ activityEndDate }) => activityEndDate > today)).toEqual([])
})

test('the lottery takes a draw for each prize, and refuses whoever has none', async () => {
  const before = await kelbo()
  // Written to the buyer's own record, so that exactly one draw is left and the second call has to
  // be refused.
  draws(buyer).left = 1
  decideDraw(buyer, 1)
  expect((await ask(buyer, 'system.lottery')).data.raffleLocation).toBe(1)
  // Results count from 1 and the board's prizes from 0, so result 1 pays the Kelbo of
  // `boardPrizes[0]`.
  expect(await kelbo()).toBe(before + boardPrizes[0].kelbo!)
  await expect(ask(buyer, 'system.lottery')).rejects.toThrow('您的抽奖次数已用完')
})
