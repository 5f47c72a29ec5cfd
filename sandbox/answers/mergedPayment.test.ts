/*
 * Tests paying several orders at once with a coupon and Kelbo, partly through the endpoints and
 * partly through the trade functions. Each test has a new world, whose orders change in place, so
 * sums are read again after each step.
 */
import { expect, test } from 'vitest'
import { minute, now } from '../clock'
import { ask, buyerOf, newWorld } from '../testing'
import { balanceOf, movementsOf } from '../trade/kelbo'
import { ordersOf } from '../trade/orderBook'
import { cancelOrder, payableUntil } from '../trade/orderLife'
import { mergeOffer, payTogether } from '../trade/mergedPayment'
import { amountOf, settlePayment } from '../trade/payments'

test('orders that are paid together take one coupon and Kelbo, at the sum that they come to', async () => {
  const buyer = buyerOf(newWorld())
  const orders = ordersOf(buyer)
    .flatMap(big => big.orders)
    .filter(order => order.status === 5 && payableUntil(order) > 0)
  // Payable sums are kept in hundredths. This is a function because paying lowers them.
  const sum = () => orders.reduce((total, { sums }) => total + sums.payable, 0) / 100
  const before = { due: sum(), kelbo: balanceOf(buyer).availableNum }

  const paramlist = orders.map(({ id }) => ({ orderId: id })) as never[]
  const { data: offer } = await ask(buyer, 'order.getOrderMergePaymentsPreferentialInfo', {
    body: { paramlist },
  })
  const [coupon] = offer.couponList
  const body = {
    // Named twice, an order counts once.
    orderIdList: [...orders, orders[0]].map(({ id }) => id),
    orderRealAmount: before.due,
    orderAmount: offer.orderAmount,
    canKelboOrderDto: { deductionNum: 20, camKelboOrderList: [] },
    canCouponOrderDto: { mktCouponInfo: coupon, canCounponOrderList: [], orderAmount: offer.orderAmount },
  }
  const pay = () => ask(buyer, 'order.mergePaymentsPay', { body })
  // The amount named still leaves out the coupon and the Kelbo, so the payment is refused and the
  // sums stay as they were.
  await expect(pay()).rejects.toThrow('订单金额已变化')
  expect(sum()).toBe(before.due)

  // The 20 Kelbo take off 2. Rounding to two places removes the tiny errors of floating-point
  // subtraction, which could spoil the comparison.
  body.orderRealAmount = Number((before.due - Number(coupon.faceValue) - 2).toFixed(2))
  expect((await pay()).data.payStatus).toBe(1)
  expect(sum()).toBe(body.orderRealAmount)
  expect(balanceOf(buyer).availableNum).toBe(before.kelbo - 20)
  expect(movementsOf(buyer)[0].time).toBeGreaterThan(now(buyer.world) - minute)
  // The same request fails the second time, because its coupon has been used.
  await expect(pay()).rejects.toThrow('优惠券不可用')
})

test('what is taken off lies on the own orders alone, and the coupon is free once all of them are cancelled', async () => {
  const buyer = buyerOf(newWorld())
  const [own, ofFamily] = [buyer, buyerOf(buyer.world, '13800000004')].map(owner =>
    ordersOf(owner)
      .flatMap(big => big.orders)
      .filter(({ status, sums }) => status === 5 && !sums.platformCoupon),
  )
  const orders = [...own, ...ofFamily]
  const [coupon] = mergeOffer(buyer, orders).coupons.usable
  const body = { type: '1' as const, amount: '' as const, orderNumList: own.map(({ no }) => no) }
  // Starts a payment for the own orders at their full amount, before anything is taken off.
  const { data: earlier } = await ask(buyer, 'payment.alipayMerge', { body })
  const before = [own, ofFamily].map(amountOf)
  // The face value is in whole units, while amountOf counts in hundredths.
  const off = coupon.coupon.faceValue * 100

  payTogether(buyer, orders, { due: amountOf(orders) - off, coupon: coupon.recordId })
  expect([own, ofFamily].map(amountOf)).toEqual([before[0] - off, before[1]])
  // The payment begun at the old amount can no longer settle these orders.
  expect(settlePayment(buyer.world, earlier.paySerialNum, true)).toBe('failed')

  // The orders must come from more than one big order, or the loop would not show that the coupon
  // stays bound across them.
  expect(new Set(own.map(({ big }) => big)).size).toBeGreaterThan(1)
  for (const order of own) {
    // Checked before each cancellation, so the coupon must stay in use until the last order is
    // gone.
    expect(coupon.uses).toBeGreaterThan(0)
    cancelOrder(order)
  }
  expect(coupon.uses).toBe(0)
})
