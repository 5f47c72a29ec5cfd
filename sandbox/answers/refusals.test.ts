/*
 * Collects calls that must be refused, each with the buyer who sends it, the body and part of the
 * expected message. Every case runs in a new world, and its body is made by a function because it
 * may need orders, payments or rules of that world. Some of these functions also change the world,
 * to bring about the state that is refused.
 */
import { expect, test } from 'vitest'
import type { ApiKey } from '../../src/api'
import type { Buyer } from '../buyer'
import { usedExamples } from '../secondhand/examples'
import { examples } from '../seed/examples'
import { ask, buyerOf, newWorld } from '../testing'
import { marketRules } from '../trade/market'
import { ordersOf } from '../trade/orderBook'
import { startPayment } from '../trade/payments'
import { shelfOf } from '../trade/shelves'

/**
 * Relies on the new world having an order in that status; without one, the case fails while its
 * body is made.
 */
const orderIn = (buyer: Buyer, status: number) =>
  ordersOf(buyer)
    .flatMap(({ orders }) => orders)
    .find(order => order.status === status)!

/** A confirmation whose goods the shop takes off sale before the buyer sends it. */
async function takenOffSale(buyer: Buyer) {
  const { goodsId, skus, shop } = examples.ordinary
  const [{ goodsSkuId, startWholesale: goodsCount }] = skus
  const item = { goodsId, goodsSkuId, goodsCount, isMiniAdd: '0', sellerId: shop.id }
  const { data } = await ask(buyer, 'shopcart.buynow', { body: [item] as never })
  // Changed only after the confirmation has been answered, so that the refusal comes from sending
  // the order and not from opening the confirmation.
  shelfOf(buyer.world, examples.ordinary).status = 'off sale'
  const [group] = data.orderDetailList
  // The order is the confirmation sent back, with the proposed coupon and amount filled in as the
  // buyer's choice.
  return {
    ...data,
    orderDetailList: [{ ...group, selectedCouponId: group.initSelectedCouponId }],
    couponList: [],
    deductionNum: 0,
    deductionAmount: 0,
    orderAmount: data.initOrderAmount,
    expressFee: group.expressFee,
  }
}

const [first, second, third] = ['1', '2', '3'].map(end => `1380000000${end}`)

type Refused = [who: string, call: ApiKey, body: (buyer: Buyer) => unknown, refusal: string]

test.each<Refused>([
  [
    first,
    'order.mergePaymentsPay',
    buyer => {
      const { id, sums } = orderIn(buyer, 5)
      return { orderIdList: [id], orderRealAmount: sums.payable, canKelboOrderDto: { deductionNum: 1e6 } }
    },
    'Kelbo数量超过订单可用数量',
  ],
  [
    first,
    'order.mergePaymentsPay',
    buyer => {
      // Raising the minimum puts an existing order below it, so no specially small order is
      // needed.
      marketRules(buyer.world).minimumAmount = 1e6
      const { id, sums } = orderIn(buyer, 5)
      return { orderIdList: [id], orderRealAmount: sums.payable / 100 }
    },
    '订单未满最低下单金额',
  ],
  [first, 'order.refund', buyer => ({ orderId: orderIn(buyer, 25).id }), '订单状态不支持退款'],
  [first, 'shopcart.shoppingcart', takenOffSale, '商品已下架'],
  ...['', '0.04', 'Infinity'].map((amount): Refused => [
    first,
    'payment.alipay',
    () => ({ type: '4', amount, orderNum: '' }),
    '支付金额不正确',
  ]),
  [
    second,
    'payment.query',
    ({ world }) => {
      // The payment belongs to the first buyer. To the second it is answered as one that doesn't
      // exist.
      const { serial } = startPayment(buyerOf(world, first), { mode: 'alipay', amount: 100, orders: [] })
      return { paySerialNum: serial }
    },
    '支付单不存在',
  ],
  [
    first,
    'usedConfirm.createOrder',
    () => ({ goodsId: usedExamples.sold.goodsId, goodsCount: 1 }),
    '宝贝已下架或已卖出',
  ],
  [third, 'release.createRelease', () => ({}), '二手市场权限已停用'],
])('%s is refused %s', async (who, call, bodyOf, refusal) => {
  const buyer = buyerOf(newWorld(), who)
  // Awaited because `takenOffSale` is asynchronous; the plain bodies pass through unchanged. Its
  // changes to the world must be complete before the call.
  const body = (await bodyOf(buyer)) as never
  await expect(ask(buyer, call, { body })).rejects.toThrow(refusal)
})
