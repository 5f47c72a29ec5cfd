/*
 * Lists a buyer's orders and carries out the steps taken from that list: cancelling, reminding,
 * receiving, refunding, deleting and ordering again. Lists come from searchOrders and go out
 * through orderRecord. For a step, the name or id in the request is first resolved to shop orders
 * of this buyer, and one name can stand for several. The trade modules then change those orders,
 * and a step that doesn't fit is refused with a message for the buyer.
 */
import { BuyerOrderStatus } from '../../src/api/records/order'
import { paged, refuse, type Answers } from '../answer'
import type { Buyer } from '../buyer'
import { orderRecord } from '../records/orderRecord'
import { checkQuickRefund, openCaseOf, openQuickRefund } from '../trade/cases'
import { findShopOrder, findShopOrders, ordersNamed } from '../trade/orderBook'
import { boughtUnits, cancelOrder, may } from '../trade/orderLife'
import { searchOrders } from '../trade/orderSearch'
import { confirmReceipt, deleteOrder, ordersFor } from '../trade/ownSteps'
import { addAvailable } from '../trade/purchaseList'

/**
 * The units of all the orders under the name are offered to the purchase list in one call. A falsy
 * result means that nothing could be added, and that alone is refused.
 */
function orderAgain(buyer: Buyer, name: unknown) {
  if (!addAvailable(buyer, ordersNamed(buyer, name).flatMap(boughtUnits))) refuse('订单中的商品已下架')
  return {}
}

/** The order list, and what a buyer can do with an order. */
export const answers = {
  'order.getBuyerOrderInventedList': ({ buyer, body, query }) => {
    const page = paged(searchOrders(buyer, body), query)
    return { ...page, rows: page.rows.map(found => orderRecord(buyer, found)) }
  },

  'order.getBuyerOrderInventedListByNo': ({ buyer, body }) => {
    // Searches with the filters of the list, so an order that no longer matches them answers null
    // and not an error.
    const found = searchOrders(buyer, body).find(({ big }) => big.no === body.orderInventedNo)
    return { data: found ? orderRecord(buyer, found) : null }
  },

  'order.selectAllWaitPayOrderInvented': ({ buyer, body }) => ({
    data: searchOrders(buyer, { ...body, buyerOrderStatus: BuyerOrderStatus.unpaid }).map(found =>
      orderRecord(buyer, found),
    ),
  }),
  'order.selectAllWaitReceiveOrderInvented': ({ buyer, body }) => ({
    data: searchOrders(buyer, { ...body, buyerOrderStatus: BuyerOrderStatus.shipped }).map(found =>
      orderRecord(buyer, found),
    ),
  }),

  'order.cancelOrder': ({ buyer, body }) => {
    // All orders under the name are collected for this step before the first one is cancelled.
    ordersFor(buyer, body.orderId, 'cancel').forEach(order => cancelOrder(order, '买家取消订单'))
    return {}
  },
  'order.cancelOrderInvented': ({ buyer, body }) => {
    ordersFor(buyer, body.orderInventedNo, 'cancel').forEach(order => cancelOrder(order, '买家取消订单'))
    return {}
  },

  'order.orderremind': ({ buyer, body }) => {
    // One order that can still be shipped is enough when the name covers several. The reminder
    // itself changes nothing; it just answers with a message.
    if (!ordersNamed(buyer, body.orderId).some(order => may(order, 'ship'))) refuse('订单不是待发货状态')
    return { msg: '已提醒商家尽快发货' }
  },
  'order.remindDelivery': ({ buyer, query }) => {
    if (!may(findShopOrder(buyer, query.orderId), 'ship')) refuse('订单不是待发货状态')
    return { msg: '已提醒商家尽快发货' }
  },

  'order.receive': ({ buyer, path: [id] }) => {
    confirmReceipt(buyer, ordersFor(buyer, id, 'receive'))
    return {}
  },
  'order.confirmReceiveBatch': ({ buyer, body }) => {
    confirmReceipt(buyer, findShopOrders(buyer, body))
    return {}
  },

  'order.refundApplyCheckForLocal': ({ buyer, path: [no] }) => {
    // Takes the first open case among the orders. Its id travels as text in msg, and an empty msg
    // stands for no open case.
    const open = ordersNamed(buyer, no).map(openCaseOf).find(Boolean)
    return { msg: open ? String(open.id) : '' }
  },
  'order.refund': ({ buyer, body }) => {
    const orders = ordersFor(buyer, body.orderId, 'refund')
    // Every order is checked before a refund is opened for any. With both in one loop, a refusal
    // at the second order would leave the first with an open case. The return value is unused, so
    // a failed check has to throw.
    orders.forEach(checkQuickRefund)
    for (const order of orders) openQuickRefund(order, body.aftersalesApplyReason, body.applyRemark)
    return { data: { msg: '退款申请已提交，请等待商家审核' } }
  },

  'order.removeByOrderId': ({ buyer, path: [id] }) => {
    deleteOrder(buyer, findShopOrder(buyer, id))
    return {}
  },

  'order.addShoppingGoodsByOrder': ({ buyer, path: [id] }) => orderAgain(buyer, id),
  'order.buyAgain': ({ buyer, path: [id] }) => orderAgain(buyer, id),
} satisfies Answers
