/*
 * Tests what new buyers are offered, and that they can claim it once. The mobile number picks the
 * buyer, so known and new buyers can be compared within one world. Claims change that buyer's
 * state, which is why the order of the steps within a test matters.
 */
import { expect, test } from 'vitest'
import { ask, buyerOf, newWorld } from '../testing'

test('has goods in every category that new arrivals, price drops and new customers are offered', async () => {
  const buyer = buyerOf(newWorld())
  // Each list of categories stands beside the list of goods that its second-rank ids must fill.
  const ranked = [
    ['newGoods.getNewGoodsRankList', 'newGoods.getListByCondition'],
    ['depreciate.getLowerGoodsRankList', 'depreciate.getListByCondition'],
  ] as const
  for (const [categories, goods] of ranked) {
    const { data } = await ask(buyer, categories)
    expect(data.length).toBeGreaterThan(5)
    // A first-rank category without children adds no ids, so it is passed over.
    for (const { rank2Id } of data.flatMap(({ children = [] }) => children)) {
      const { rows } = await ask(buyer, goods, { query: { rank2Id: String(rank2Id) } })
      expect(rows?.length, `${goods} ${rank2Id}`).toBeGreaterThan(0)
    }
  }
  for (const { id } of (await ask(buyer, 'newUserActivity.rank1List')).data!) {
    const { rows } = await ask(buyer, 'newUserActivity.newCustomerList', { query: { rank1Id: String(id) } })
    expect(rows?.length).toBeGreaterThan(0)
  }
})

test('tells new customers what is theirs, and what they came too late for', async () => {
  const world = newWorld()
  const offers = async (mobile: string) =>
    (await ask(buyerOf(world, mobile), 'newUserActivity.newCustomerList', { query: { pageSize: '100' } }))
      .rows!
  const [known, fresh] = [await offers('13800000001'), await offers('13800000002')]
  expect(known.some(({ buyerIsNewCustomer }) => buyerIsNewCustomer)).toBe(false)
  expect(fresh.every(({ buyerIsNewCustomer }) => buyerIsNewCustomer)).toBe(true)
  // The set drops repeats, so this asks for at least one offer with the flag and one without.
  expect(new Set(fresh.map(({ emptyFlag }) => emptyFlag))).toEqual(new Set([true, false]))
})

test('has goods for each coupon of a new buyer, who can claim it once', async () => {
  const buyer = buyerOf(newWorld(), '13800000002')
  const coupons = async () => (await ask(buyer, 'index.getNewBuyerCoupon')).data!
  // Only the first coupon is claimed. The other is kept to show that its state stays as it was,
  // and the comparison below also fails unless there are exactly two.
  const [{ id, goodsRange }, other] = await coupons()
  // The request names no page size, so 20 is the length of a default page.
  expect((await ask(buyer, 'index.getNewBuyerCouponGoods', { body: { id, goodsRange } })).rows).toHaveLength(
    20,
  )
  await ask(buyer, 'index.getCoupon', { path: [String(id)] })
  expect((await coupons()).map(({ ifGet }) => ifGet)).toEqual([1, other.ifGet])
  await expect(ask(buyer, 'index.getCoupon', { path: [String(id)] })).rejects.toThrow('已领取')
  // The default buyer of the same world is not a new customer, so the same coupon is refused for
  // another reason.
  const known = buyerOf(buyer.world)
  await expect(ask(known, 'index.getCoupon', { path: [String(id)] })).rejects.toThrow('仅限新用户')
  await expect(ask(buyer, 'index.getCoupon', { path: ['7601'] })).rejects.toThrow('优惠券不存在')
})

test('gives each present to a new buyer once', async () => {
  const buyer = buyerOf(newWorld(), '13800000003')
  const waiting = async () => (await ask(buyer, 'index.getBuyerKelboByRegister')).data
  const held = async () => (await ask(buyer, 'bill.getBuyerCouponCount')).all
  const balance = async () => (await ask(buyer, 'bill.getBuyerKelbo')).data.availableNum

  // Read before claiming, because the amount is 0 and both lists are null afterwards.
  const { kelboNum, mktCouponDtoList, canGetCouponDtoList } = await waiting()
  expect([await balance(), await held()]).toEqual([0, 0])
  // A function, so that the very same request can be sent twice.
  const claimKelbo = () => ask(buyer, 'index.getKelboByRegister', { body: { kelboSource: 1, kelboNum } })
  await claimKelbo()
  await expect(claimKelbo()).rejects.toThrow('没有可领取的Kelbo')
  expect(await balance()).toBe(kelboNum)

  await ask(buyer, 'index.getAllNewUserCoupon')
  expect(await held()).toBe(mktCouponDtoList!.length)
  const body = canGetCouponDtoList!.map(({ id }) => id)
  // One id that isn't waiting must fail the whole request. The next call succeeds with the
  // remaining ids, which shows that the failed one claimed none of them.
  await expect(ask(buyer, 'index.getAllSendCoupon', { body: [...body, 7101] })).rejects.toThrow()
  await ask(buyer, 'index.getAllSendCoupon', { body })
  expect(await held()).toBe(mktCouponDtoList!.length + body.length)
  expect(await waiting()).toEqual({ kelboNum: 0, mktCouponDtoList: null, canGetCouponDtoList: null })
})
