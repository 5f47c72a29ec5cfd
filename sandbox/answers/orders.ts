/*
 * Answers questions about single orders and groups of them: details, snapshots of what was bought,
 * the Kelbo they bring and whether they reach the minimum. A name may stand for one shop order or
 * for a big order with several, and the finder that is called decides which is accepted.
 * Everything here reads and nothing changes an order. Cancelled orders bring no Kelbo.
 */
import { BuyerOrderStatus } from '../../src/api/records/order'
import { paged, refuse, type Answers } from '../answer'
import type { Buyer } from '../buyer'
import { goodsSnapshot } from '../records/goodsSnapshot'
import { orderDetail } from '../records/orderDetail'
import { orderLine } from '../records/orderRecord'
import { findShop } from '../seed/shops'
import { reachMinimum } from '../trade/dues'
import { closedShops } from '../trade/market'
import { earnedBy } from '../trade/order'
import { findBigOrder, findShopOrder, orderNamed, ordersNamed } from '../trade/orderBook'
import { countedOf } from '../trade/orderLife'

/** What some orders bring once they have arrived. */
const kelboFor = (buyer: Buyer, names: unknown[]) =>
  names
    .flatMap(name => ordersNamed(buyer, name))
    .reduce((sum, order) => sum + (order.times.cancelled ? 0 : earnedBy(order)), 0)

/** Orders as several areas show them. */
export const answers = {
  'order.orderDetail': ({ buyer, path: [id] }) => {
    // The found order serves twice: its orders fill the detail, and it is also what the detail is
    // about.
    const order = orderNamed(buyer, id)
    return { data: orderDetail(order.orders, order) }
  },

  'order.waitPayOrderDetail': ({ buyer, path: [id] }) => {
    const order = findShopOrder(buyer, id)
    // The order may have been paid or cancelled since the page was opened. Past this check, the
    // list below holds at least this order, along with the other unpaid ones of the same big
    // order.
    if (order.status !== BuyerOrderStatus.unpaid) refuse('订单状态已变化')
    return {
      data: orderDetail(
        order.big.orders.filter(({ status }) => status === BuyerOrderStatus.unpaid),
        order,
      ),
    }
  },

  'order.orderInvented': ({ buyer, path: [id] }) => {
    const big = findBigOrder(buyer, id)
    return { data: orderDetail(big.orders, big) }
  },

  'order.detailed': ({ buyer, path: [id] }) => {
    const { lines } = findShopOrder(buyer, id)
    const rows = lines.map(line => ({ ...orderLine(line), vipPrice: line.sku.vipPrice ?? undefined }))
    // The page is as long as the list, so all lines arrive at once in the form of a paged answer.
    return paged(rows, { pageSize: rows.length })
  },

  'order.orderSnapshotdetail': ({ buyer, query }) => {
    // Ids in a query are text, so the sku's is made a number before the strict comparison.
    const line = findShopOrder(buyer, query.orderId).lines.find(
      ({ sku }) => sku.goodsSkuId === Number(query.goodsSkuId),
    )
    return { data: goodsSnapshot(buyer, line ?? refuse('交易快照不存在')) }
  },

  'order.queryOrderBean': ({ buyer, query }) => ({ data: kelboFor(buyer, [query.orderNo]) }),
  'order.queryOrderListBean': ({ buyer, body }) => ({ data: kelboFor(buyer, body) }),

  'order.checkFirstPlaceOrderAmount': ({ world, buyer, query }) => {
    // Orders of all the numbers go into one list for the check. Without a list, splitting the
    // empty text still yields one empty name, not none.
    const orders = (query.orderNoList ?? '').split(',').flatMap(no => countedOf(ordersNamed(buyer, no)))
    return { data: reachMinimum(world, orders) ? 1 : 0 }
  },

  'csSeller.getSellerAccountStatus': ({ world, path: [sellerId] }) => ({
    data: closedShops(world).has(findShop(sellerId) ?? refuse('商家不存在')),
  }),
} satisfies Answers
