import { refuse, type Answers } from '../answer'
import { caseRecord } from '../caseRecord'
import { orderDetail } from '../orderDetail'
import { findShop } from '../seed/shops'
import { findCase } from '../trade/cases'
import { closedShops } from '../trade/market'
import { findBigOrder, findShopOrder } from '../trade/orderBook'

/** Orders and cases as several areas show them. */
export const orderAnswers = {
  'order.orderDetail': ({ buyer, path: [id] }) => ({ data: orderDetail([findShopOrder(buyer, id)]) }),

  'order.waitPayOrderDetail': ({ buyer, path: [id] }) => {
    const order = findShopOrder(buyer, id)
    if (order.status !== 5) refuse('订单状态已变化')
    return {
      data: orderDetail(
        order.big.orders.filter(({ status }) => status === 5),
        order,
      ),
    }
  },

  'order.orderInvented': ({ buyer, path: [id] }) => {
    const big = findBigOrder(buyer, id)
    return { data: orderDetail(big.orders, big) }
  },

  'order.aftersalesdetail': ({ buyer, path: [id] }) => {
    const { item, bond } = findCase(buyer, id)
    return { data: caseRecord(item, bond) }
  },

  'csSeller.getSellerAccountStatus': ({ world, path: [sellerId] }) => ({
    data: closedShops(world).has(findShop(sellerId) ?? refuse('商家不存在')),
  }),
} satisfies Answers
