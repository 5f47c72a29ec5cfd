/*
 * Plays the life of orders, payments and after-sales cases through in a sandbox world. Each test
 * gets a new world with its seeded orders, picks one in the state it needs and changes it in
 * place, so nothing carries over to the next. Steps are taken by direct calls, and what a client
 * would see is read through `ask`. What happens by itself is brought about by moving the world's
 * clock. Orders reckon in cents and the answers in yuan, hence the divisions by 100.
 */
import { beforeEach, describe, expect, test } from 'vitest'
import { AftersalesType } from '../../src/api/records/aftersales'
import { BuyerOrderStatus, OrderType } from '../../src/api/records/order'
import { SellerType } from '../../src/api/records/seller'
import type { Buyer } from '../buyer'
import { day, hour, moveTime, now } from '../clock'
import { ask, buyerOf, newWorld } from '../testing'
import { amountOf } from './case'
import { mayTake, takeStep, type CaseStep } from './caseLife'
import { askPlatform, casesOf, claimableOf, hasCases, mostFor, openCase, openQuickRefund } from './cases'
import { balanceOf } from './kelbo'
import { draws } from './lottery'
import type { OrderLine, ShopOrder } from './order'
import { ordersOf } from './orderBook'
import { cancelOrder, may, payOrder, receiveOrder, refundOrder, shipOrder } from './orderLife'
import { settlePayment } from './payments'

let buyer: Buyer
// `void` keeps the hook from returning the buyer, because vitest takes a function returned here
// for a cleanup to run after the test.
beforeEach(() => void (buyer = buyerOf(newWorld())))

const allOrders = () => ordersOf(buyer).flatMap(({ orders }) => orders)
/**
 * Gives the first match itself, not a copy. Once a step has moved that order on, the same call
 * finds another one. Without a match the result is undefined despite the `!`, and the test fails
 * where it first uses the order.
 */
const orderIn = (status: BuyerOrderStatus, isWanted = (order: ShopOrder) => order.type === 1) =>
  allOrders().find(order => order.status === status && isWanted(order))!

test('there is a year of orders in every state, of every kind of seller', () => {
  const orders = allOrders()
  expect(ordersOf(buyer).length).toBeGreaterThanOrEqual(200)
  expect(new Set(orders.map(({ status }) => status))).toEqual(new Set([5, 10, 15, 20, 25]))
  expect(new Set(orders.map(({ shop }) => shop.sellerType))).toEqual(new Set([0, 1, 2]))
  expect(new Set(orders.map(({ type }) => type))).toEqual(new Set([1, 2, 3, 4]))
  // The shops' parts of one big order move on separately, so they can be in different states.
  const isMixed = (parts: ShopOrder[]) => new Set(parts.map(({ status }) => status)).size > 1
  expect(ordersOf(buyer).some(big => isMixed(big.orders))).toBe(true)
  for (const { lines, sums, kelbo } of orders) {
    const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0)
    // Freight belongs to the order and not to a line. With 5000 payable and 800 of it freight, the
    // lines have to add up to exactly 4200 cents.
    expect(sum(lines.map(({ paid }) => paid))).toBe(sums.payable - sums.freight)
    expect(sum(lines.map(line => line.kelbo))).toBe(kelbo)
  }
})

describe('an order', () => {
  // The order of these keys matters: the allowed names are compared as a list with the keys of
  // each row below, so a row has to name its steps in this order.
  const steps = {
    pay: (order: ShopOrder) => payOrder(order, 'wechat'),
    ship: shipOrder,
    receive: receiveOrder,
    cancel: cancelOrder,
    refund: (order: ShopOrder) => refundOrder(order, ''),
  }

  test.each<[BuyerOrderStatus, Partial<Record<keyof typeof steps, BuyerOrderStatus>>]>([
    [5, { pay: 10, cancel: 20 }],
    [10, { ship: 15, refund: 20 }],
    [15, { receive: 25, refund: 20 }],
    [20, {}],
    [25, {}],
  ])('in state %i allows %j, and nothing else', (status, next) => {
    const names = Object.keys(steps) as (keyof typeof steps)[]
    expect(names.filter(name => may(orderIn(status), name))).toEqual(Object.keys(next))
    // Every step looks for its order anew, since the one before may have used its own up. In state
    // 5, `pay` takes one order to 10, and `cancel` then finds another and takes it to 20.
    const taken = names.flatMap(name => {
      const order = orderIn(status)
      try {
        steps[name](order)
      } catch {
        // A refused step adds nothing, so what remains is just the steps that worked, with the
        // states they led to.
        return []
      }
      return [[name, order.status]]
    })
    expect(Object.fromEntries(taken)).toEqual(next)
  })

  test('goes on by itself once it is paid, which is known from its payment alone', async () => {
    const { big } = orderIn(5)
    const request = { type: '1' as const, amount: '' as const, orderNum: big.no }
    const { data: payment } = await ask(buyer, 'payment.createWxOrder', { body: request })
    const { paySerialNum } = payment
    const outcome = async () =>
      (await ask(buyer, 'payment.query', { body: { paySerialNum, type: '1' } })).data.payStatus
    expect([payment.unpaidExist, await outcome()]).toEqual([false, 'open'])
    // The first payment is still open, so starting another for the same orders has to report it.
    expect((await ask(buyer, 'payment.alipay', { body: request })).data.unpaidExist).toBe(true)

    // One settlement pays for all shops' parts of the big order, and it succeeds only if each of
    // them can still be paid.
    settlePayment(buyer.world, paySerialNum, true)
    expect([await outcome(), ...big.orders.map(({ status }) => status)]).toEqual([
      'success',
      ...big.orders.map(() => 10),
    ])
    await expect(ask(buyer, 'payment.alipay', { body: request })).rejects.toThrow('订单已支付')
    // Shipment is due ten minutes after the payment, so an hour is enough for it. Shipping then
    // starts the ten days after which receipt confirms itself, which the next move covers.
    await moveTime(buyer.world, hour)
    expect(big.orders.map(({ status }) => status)).toEqual(big.orders.map(() => 15))
    await moveTime(buyer.world, 10 * day)
    expect(big.orders.map(({ status }) => status)).toEqual(big.orders.map(() => 25))
  })

  test('that has ended is not paid any more', async () => {
    const order = orderIn(5)
    const body = { type: '1' as const, amount: '' as const, orderNum: order.no }
    const { paySerialNum } = (await ask(buyer, 'payment.alipay', { body })).data
    // The cashier was opened while the order could still be paid. The money arrives after the
    // cancellation, so the payment must fail and leave the order at 20 instead of reviving it.
    cancelOrder(order)
    settlePayment(buyer.world, paySerialNum, true)
    expect(order.status).toBe(20)
  })

  test('is seen by its buyer and its family, and by nobody else', async () => {
    const [member, stranger] = ['13800000004', '13800000002'].map(mobile => buyerOf(buyer.world, mobile))
    // The order belongs to the family member, so the buyer can reach it only through the
    // household. A stranger is told the same as if it did not exist.
    const path = [String(ordersOf(member)[0].orders[0].id)]
    expect((await ask(buyer, 'order.orderDetail', { path })).data.orderId).toBe(Number(path[0]))
    await expect(ask(stranger, 'order.orderDetail', { path })).rejects.toThrow('订单不存在')
  })
})

test('a deleted order leaves one list alone, and counts for the membership until its money comes back', async () => {
  const member = buyerOf(buyer.world, '13800000004')
  const ofMember = ordersOf(member)
    .flatMap(({ orders }) => orders)
    .find(({ status }) => status === 25)!
  const remove = ({ id }: ShopOrder) => ask(buyer, 'order.removeByOrderId', { path: [String(id)] })
  const isFound = async (by: Buyer) =>
    (await ask(by, 'order.getBuyerOrderInventedList', { body: { orderNo: ofMember.no } as never })).total
  await remove(ofMember)
  // Deleting notes only the id of whoever deletes, so the owner still finds the order.
  expect([await isFound(buyer), await isFound(member)]).toEqual([0, 1])

  const missing = async () => Number((await ask(buyer, 'vip.myLevel')).data.differAmount)
  const before = await missing()
  const order = orderIn(25, one => one.type === 1 && !hasCases(one))
  await remove(order)
  // A deleted order still counts as bought, so hiding it must not change how much is missing for
  // the membership.
  expect(await missing()).toBe(before)
  const [line] = order.lines
  const terms = { type: AftersalesType.return, reason: '1', remark: '' }
  const item = openCase(order, {
    ...terms,
    lines: [{ line, count: line.count, amount: line.paid, kelbo: 0 }],
  })
  // Which steps there are depends on the seller: a return to a factory has `sendBack`, one to a
  // dealer has not. `mayTake` skips what doesn't apply, so the test works with whichever order was
  // found.
  for (const step of ['approve', 'sendBack', 'finish'] as const) if (mayTake(item, step)) takeStep(item, step)
  expect(await missing()).toBeCloseTo(before + line.paid / 100)
})

test('a big order leaves out what was cancelled unpaid, and is due for what can still be paid', async () => {
  const big = ordersOf(buyer).find(({ orders }) => orders.length > 2)!
  // Whatever state the seeds gave them, all parts become freshly unpaid. The times are replaced as
  // a whole because a leftover `paid` time would make a part count as bought.
  for (const order of big.orders)
    Object.assign(order, { status: 5, times: { created: now(buyer.world) }, payMode: undefined })
  const [first, second, third] = big.orders
  const detail = async () => (await ask(buyer, 'order.orderInvented', { path: [String(big.id)] })).data
  cancelOrder(first)
  payOrder(second, 'alipay')
  // The first part is cancelled and the second paid, so only the third is still due, and nothing
  // is said yet of how it was paid.
  expect(await detail()).toMatchObject({ realAmount: third.sums.payable / 100, payType: '' })
  payOrder(third, 'wechat')
  // With nothing due any more, the sum turns to what was paid for. The first part never got a
  // `paid` time and stays out, and the payment mode shown is that of the second.
  expect(await detail()).toMatchObject({
    realAmount: (second.sums.payable + third.sums.payable) / 100,
    payType: '支付宝',
    buyerOrderCancelDate: '',
  })
  const num = async (no: string) =>
    (await ask(buyer, 'order.queryOrderBean', { query: { orderNo: no } })).data
  expect(await num(big.no)).toBe(Number(await num(second.no)) + Number(await num(third.no)))
})

test('paid Kelbo arrive', async () => {
  const before = balanceOf(buyer).availableNum
  const body = { type: '4' as const, amount: '12.5', orderNum: '' }
  const { paySerialNum } = (await ask(buyer, 'payment.alipay', { body })).data
  settlePayment(buyer.world, paySerialNum, true)
  // A cashier may report twice. The second report finds the payment already successful and must
  // not deliver again: 12.5 yuan bring 125 Kelbo, not 250.
  settlePayment(buyer.world, paySerialNum, true)
  expect(balanceOf(buyer).availableNum).toBe(before + 125)
})

describe('an after-sales case', () => {
  // Lines with nothing left to claim are left out, and the rest are claimed in full.
  const claimAll = (order: ShopOrder) => claimableOf(order).filter(({ count }) => count > 0)
  const open = (type: AftersalesType, sellerType: SellerType) => {
    const order = orderIn(
      BuyerOrderStatus.completed,
      ({ type: kind, shop, lines }) =>
        kind === OrderType.ordinary && shop.sellerType === sellerType && lines.length > 1,
    )
    return openCase(order, { type, reason: '1', remark: '破损', lines: claimAll(order) })
  }

  const { refund, return: returned, exchange, repair } = AftersalesType
  const { dealer, local, factory } = SellerType

  test.each<[string, AftersalesType, SellerType, CaseStep[], CaseStep]>([
    ['refund', refund, dealer, ['approve', 'finish'], 'sendBack'],
    ['return to a factory', returned, factory, ['approve', 'sendBack', 'finish'], 'sendAgain'],
    ['return to a dealer', returned, dealer, ['approve', 'finish'], 'sendBack'],
    ['exchange', exchange, factory, ['approve', 'sendBack', 'sendAgain', 'finish'], 'approve'],
    ['repair', repair, local, ['approve', 'finish'], 'sendBack'],
  ])('about a %s takes its steps in order', (_, type, sellerType, steps, wrong) => {
    const item = open(type, sellerType)
    const last = steps.at(-1)!
    // The last step is tried first, to show that none can be skipped.
    expect(() => takeStep(item, last)).toThrow('售后单状态已变化')
    for (const step of steps) {
      takeStep(item, step)
      // Cancelling is possible only until the first step has been taken.
      expect(() => takeStep(item, 'cancel')).toThrow('售后单状态已变化')
    }
    expect(() => takeStep(item, wrong)).toThrow('售后单状态已变化')
    // Opening a case writes an entry too, so two steps leave three.
    expect([item.state, item.entries.length]).toEqual([15, steps.length + 1])
  })

  test('claims no more than there is left', () => {
    const item = open(1, 0)
    const { order, lines } = item
    const again = { type: 1 as const, reason: '1', remark: '', lines }
    // An open case holds its goods, so the same ones can't be claimed twice. Cancelling it sets
    // them free again, which the attempts below rely on.
    expect(() => openCase(order, again)).toThrow('申请数量不能超过可售后数量')
    takeStep(item, 'cancel')
    const tooMuch = lines.map(line => ({ ...line, amount: line.amount + 1 }))
    expect(() => openCase(order, { ...again, lines: tooMuch })).toThrow('申请金额不能超过最大可退金额')
    // The limit on the money follows the count, so the full amount for a single unit is too much.
    // This needs a line with more than one unit.
    const oneForAll = lines.map(line => ({ ...line, count: 1 }))
    expect(() => openCase(order, { ...again, lines: oneForAll })).toThrow('申请金额不能超过最大可退金额')
    expect(() => openCase(order, { ...again, type: 7 })).toThrow('该订单不支持此售后类型')
    // The refused attempts must not have claimed anything, or this valid one would fail.
    expect(openCase(order, again).state).toBe(5)
  })

  test('for a quick refund ends the order, gives back its Kelbo, and takes the draw that it has brought', () => {
    const order = orderIn(5, ({ kelbo }) => kelbo > 0)
    // Taken before the payment. The payment adds a draw that the refund has to take away again,
    // while the Kelbo spent on the order come back on top of the balance.
    const before = [draws(buyer).left, balanceOf(buyer).availableNum + order.kelbo]
    payOrder(order, 'wechat')
    const item = openQuickRefund(order, '1', '')
    expect(() => openQuickRefund(order, '1', '')).toThrow('已有处理中的售后单')
    // Opening the case ends nothing yet; the order is cancelled only when the case is finished.
    expect(order.status).toBe(10)
    takeStep(item, 'approve')
    takeStep(item, 'finish')
    expect(order.status).toBe(20)
    expect([draws(buyer).left, balanceOf(buyer).availableNum]).toEqual(before)
  })

  test('for a quick refund gives all back, even when the order has arrived meanwhile', () => {
    // Both Kelbo and freight are needed here, or the test couldn't tell whether they are given
    // back. The order is received while the case is open, and the refund still has to cover the
    // whole payable sum.
    const order = orderIn(15, ({ type, kelbo, sums }) => type === 1 && kelbo > 0 && sums.freight > 0)
    const item = openQuickRefund(order, '1', '')
    const before = balanceOf(buyer).availableNum
    receiveOrder(order)
    takeStep(item, 'approve')
    takeStep(item, 'finish')
    expect(balanceOf(buyer).availableNum).toBe(before + order.kelbo)
    expect(amountOf(item)).toBe(order.sums.payable)
  })

  test('for a quick refund of several orders is opened about all of them, or about none', async () => {
    const isWanted = ({ status, type }: ShopOrder) => status === 10 && type === 1
    const { no, orders } = ordersOf(buyer).find(big => big.orders.filter(isWanted).length > 1)!
    const [first, second] = orders.filter(isWanted)
    // It is the later order that already has a case. Opening the cases one by one would get as far
    // as the first order before failing, and that is what must not happen.
    openQuickRefund(second, '1', '')
    const body = { orderId: no, orderNo: no, aftersalesApplyReason: '1', applyRemark: '' }
    await expect(ask(buyer, 'order.refund', { body })).rejects.toThrow('已有处理中的售后单')
    expect(hasCases(first)).toBe(false)
  })

  test('that was refused goes to the platform, unless its goods are in another one', () => {
    const first = open(1, 0)
    takeStep(first, 'refuse')
    const { order, lines } = first
    const again = { type: 1 as const, reason: '1', remark: '', lines }
    const second = openCase(order, again)
    // The refusal had set the goods free, and the second case took them. Only when that one is
    // cancelled can the platform take up the first, which then holds the goods again.
    expect(() => askPlatform(first, '')).toThrow('商品已重新申请售后')
    takeStep(second, 'cancel')
    askPlatform(first, '')
    expect(() => openCase(order, again)).toThrow('申请数量不能超过可售后数量')
  })

  test('that the platform takes up again gives back no more than is left', () => {
    // Such a line can't be shared out evenly by unit. Of 2 units paid with 101 cents, two equal
    // claims in whole cents never add up to 101, so the rounding shows.
    const isUneven = ({ count, paid, kelbo }: OrderLine) => count % 2 === 0 && paid % count && kelbo % count
    const order = orderIn(25, one => one.type === 1 && !hasCases(one) && one.lines.some(isUneven))
    const all = claimableOf(order).find(({ line }) => isUneven(line))!
    const { line } = all
    const count = line.count / 2
    const half = {
      type: 1 as const,
      reason: '1',
      remark: '',
      lines: [{ line, count, ...mostFor(all, count) }],
    }
    const first = openCase(order, half)
    takeStep(first, 'refuse')
    // The first case is refused at this moment, so the second may claim the same share. Both are
    // then alive at once, each with an amount reckoned as if it were the first.
    const second = openCase(order, half)
    askPlatform(first, '')
    takeStep(first, 'overrule')
    for (const item of [first, second]) {
      // The platform's `overrule` has already let the first case go on, so only the second needs
      // approval.
      if (item === second) takeStep(item, 'approve')
      takeStep(item, 'finish')
    }
    // Together the two have to give back the line exactly, with no cent or Kelbo too many and none
    // left to claim.
    expect(line).toMatchObject({ returned: line.count, refunded: line.paid })
    expect(first.lines[0].kelbo + second.lines[0].kelbo).toBe(line.kelbo)
    expect(claimableOf(order).find(claim => claim.line === line)).toMatchObject({ amount: 0, kelbo: 0 })
  })

  test('holds the shipment while its money may go back', async () => {
    const order = orderIn(5)
    payOrder(order, 'wechat')
    const item = openQuickRefund(order, '1', '')
    // Half an hour is past the ten minutes, but a held order is passed over when its shipment
    // comes due. That chance is gone, so the refusal has to plan a new one, for which the next
    // half hour is enough.
    await moveTime(buyer.world, hour / 2)
    expect(order.status).toBe(10)
    takeStep(item, 'refuse')
    await moveTime(buyer.world, hour / 2)
    expect(order.status).toBe(15)
  })

  test('about all of an order takes back what the order has brought', async () => {
    const bought = async () => (await ask(buyer, 'bill.getActivityProcess')).data![0].broughtAmount
    // The lines' sums leave out freight, so only in an order without it does claiming every line
    // cover all that was paid.
    const order = orderIn(5, ({ type, sums }) => type === 1 && !sums.freight)
    const before = [await bought(), draws(buyer).left, balanceOf(buyer).availableNum + order.kelbo]
    payOrder(order, 'wechat')
    shipOrder(order)
    receiveOrder(order)
    const item = openCase(order, { type: 1, reason: '1', remark: '', lines: claimAll(order) })
    // The draw stays through receipt and the opening of the case, and goes only when the money
    // does.
    expect(draws(buyer).left).toBe(Number(before[1]) + 1)
    takeStep(item, 'approve')
    takeStep(item, 'finish')
    expect([await bought(), draws(buyer).left, balanceOf(buyer).availableNum]).toEqual(before)
    const { data } = await ask(buyer, 'order.aftersalesdetail', { path: [String(item.id)] })
    expect(data.refundType).toBe('1')
  })

  test('of every state is there to look at', () => {
    const states = casesOf(buyer).map(({ type, state }) => `${type} ${state}`)
    // The states have to be exactly these, while the pairs of type and state below only have to be
    // among those found.
    expect(new Set(casesOf(buyer).map(({ state }) => state))).toEqual(new Set([5, 7, 10, 12, 14, 15, 20]))
    expect(states).toEqual(expect.arrayContaining(['1 10', '2 14', '3 15', '4 10', '7 12', '7 14']))
  })
})
