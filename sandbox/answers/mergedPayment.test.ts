// @vitest-environment node
import { expect, test } from 'vitest'
import { ask, buyerOf, newWorld } from '../testing'
import { balanceOf } from '../trade/kelbo'
import { ordersOf } from '../trade/orderBook'
import { payableUntil } from '../trade/orderLife'

test('orders that are paid together take one coupon and Kelbo, at the sum that they come to', async () => {
  const buyer = buyerOf(newWorld())
  const orders = ordersOf(buyer)
    .flatMap(big => big.orders)
    .filter(order => order.status === 5 && payableUntil(order) > 0)
  const sum = () => orders.reduce((total, { sums }) => total + sums.payable, 0) / 100
  const before = { due: sum(), kelbo: balanceOf(buyer).availableNum }

  const paramlist = orders.map(({ id }) => ({ orderId: id })) as never[]
  const { data: offer } = await ask(buyer, 'order.getOrderMergePaymentsPreferentialInfo', {
    body: { paramlist },
  })
  const [coupon] = offer.couponList
  const body = {
    orderIdList: orders.map(({ id }) => id),
    orderRealAmount: before.due,
    orderAmount: offer.orderAmount,
    canKelboOrderDto: { deductionNum: 20, camKelboOrderList: [] },
    canCouponOrderDto: { mktCouponInfo: coupon, canCounponOrderList: [], orderAmount: offer.orderAmount },
  }
  const pay = () => ask(buyer, 'order.mergePaymentsPay', { body })
  await expect(pay()).rejects.toThrow('订单金额已变化')
  expect(sum()).toBe(before.due)

  body.orderRealAmount = Number((before.due - Number(coupon.faceValue) - 2).toFixed(2))
  expect((await pay()).data.payStatus).toBe(1)
  expect(sum()).toBe(body.orderRealAmount)
  expect(balanceOf(buyer).availableNum).toBe(before.kelbo - 20)
  await expect(pay()).rejects.toThrow('优惠券不可用')
})
