/*
 * Runs the live shows through the same requests that the app makes, each test in a world of its
 * own. Time is moved by hand and never waited for, so starts and raffles come when a test wants
 * them. The tests cover prices, the start of an announced show, claims and raffles.
 */
import { expect, test } from 'vitest'
import { ClaimFlag, LiveStatus } from '../../src/api/records/live'
import { minute, moveTime } from '../clock'
import { ask, buyerOf, newWorld } from '../testing'
import { balanceOf } from '../trade/kelbo'
import { announcement } from './announcement'
import { findShow, takeMove } from './shows'

const show = ['901']
const load = async (buyer = buyerOf(newWorld())) =>
  (await ask(buyer, 'live.getLivePullUrl', { path: show })).data!

test('the prices, stocks and limits of a show are those of the order, and end with it', async () => {
  const world = newWorld()
  const buyer = buyerOf(world)
  const { rows } = await ask(buyer, 'live.getLiveGoods', {
    path: show,
    query: { pageNum: '1', pageSize: '10' },
  })
  // A limit and a stock above zero are asked for, so that the comparison with the order has real
  // figures on both sides.
  const goods = rows.find(({ goodsSkuList }) => goodsSkuList![0].limitNum && goodsSkuList![0].activityStock)!
  const [sku] = goods.goodsSkuList!
  expect(Number(sku.liveShopPrice)).toBeLessThan(Number(sku.shopPrice))
  const flash = async () => {
    const { data } = await ask(buyer, 'bill.detail', { query: { goodsId: `${goods.id}` } })
    return data.goodsSkuList[0].goodsSkuFlash
  }
  expect(await flash()).toMatchObject({
    discountShopPrice: sku.liveShopPrice,
    limitedNum: sku.limitNum,
    flashSaleUsableStock: sku.activityStock,
  })
  // Once the show has ended, isOn is false and livePrices no longer finds it for this goods.
  takeMove(world, findShow(world, 901), 'end')
  // There may be no flash offer at all now, or another one, hence the optional access.
  expect((await flash())?.discountShopPrice).not.toBe(sku.liveShopPrice)
})

test('an announced show starts by itself, and whoever shares it leads to what goes on then', async () => {
  const world = newWorld()
  const link = new URL('http://sandbox/op/live.html?id=902')
  expect(announcement(world, link)).toMatch(
    /^\/#\/pages\/module\/live\/forecast\?activityId=902&.*Date=[\d-]+%20/,
  )
  const status = async () => (await ask(buyerOf(world), 'live.beforeLiveStatus', { path: ['902'] })).status
  expect(await status()).toBe(`${LiveStatus.notStarted}`)
  // This goes past the beginning of the show, so the start that prepared has put off with later
  // takes place.
  await moveTime(world, 11 * minute)
  expect(await status()).toBe(`${LiveStatus.running}`)
  // From then on it leads to the room, as every shared show does.
  expect(announcement(world, link)).toBeUndefined()
})

test('of coupons and Kelbo, what is left can be claimed once, and arrives', async () => {
  const buyer = buyerOf(newWorld(), '13800000002')
  const { couponList, kelboList } = await load(buyer)
  const [open, , last] = couponList!
  const check = async (id: unknown) => ask(buyer, 'live.couponpreVerify', { path: [`${id}`] })
  const { canGetFlag, data } = await check(open.id)
  expect(canGetFlag).toBe(1)
  // The claim takes the id that the check has answered with, not the one from the list.
  expect(await ask(buyer, 'live.coupon', { path: [`${data.id}`] })).toEqual({})
  expect((await check(open.id)).canGetFlag).toBe(0)
  await expect(ask(buyer, 'live.coupon', { path: [`${data.id}`] })).rejects.toThrow('已领取')
  const gone = (await check(last.id)).data.id
  // Sold out is an ordinary answer with a flag, while a second claim is refused with an error.
  expect(await ask(buyer, 'live.coupon', { path: [`${gone}`] })).toEqual({ flag: ClaimFlag.soldOut })

  const before = balanceOf(buyer).availableNum
  const [many, one] = kelboList!.map(({ id }) => [`${id}`])
  expect(await ask(buyer, 'live.kelbo', { path: many })).toEqual({ count: 20 })
  expect(balanceOf(buyer).availableNum).toBe(before + 20)
  expect(await ask(buyer, 'live.kelbopreVerify', { path: many })).toEqual({ canGetFlag: 0, count: 20 })
  await ask(buyer, 'live.kelbopreVerify', { path: one })
  expect(await ask(buyer, 'live.kelbo', { path: one })).toEqual({ count: 0, flag: ClaimFlag.soldOut })
})

test('of two raffles a buyer wins one, and draws once in each', async () => {
  const world = newWorld()
  const buyer = buyerOf(world)
  const before = balanceOf(buyer).availableNum
  // The first draw finds no earlier ones, and 0 % 2 is 0, so it wins. The second finds one and
  // loses.
  for (const wins of [true, false]) {
    const { raffleId } = (await load(buyer)).liveRaffle!
    const path = [`${raffleId}`]
    // A draw that comes too early is refused before anything is kept, so it doesn't use up the
    // buyer's only try.
    await expect(ask(buyer, 'live.raffle', { path })).rejects.toThrow('还未开始')
    await moveTime(world, 2 * minute)
    const { data } = await ask(buyer, 'live.raffle', { path })
    expect(Boolean(data)).toBe(wins)
    expect(await ask(buyer, 'live.rafflepreVerify', { path })).toMatchObject({
      haveGetFlag: 1,
      winFLag: wins ? 1 : 0,
    })
    await expect(ask(buyer, 'live.raffle', { path })).rejects.toThrow('已参与')
    // Together with the 2 minutes above this makes 5, the length of a raffle, so the next round
    // stands at the same point of the following one.
    await moveTime(world, 3 * minute)
  }
  // The prize depends on the raffle's id, so only a rise is checked.
  expect(balanceOf(buyer).availableNum).toBeGreaterThan(before)
})
