import { BuyerOrderStatus } from '../../src/api/records/order'
import { paged, refuse, type Answers } from '../answer'
import type { Buyer } from '../buyer'
import { orderRecord } from '../records/orderRecord'
import { checkQuickRefund, openCaseOf, openQuickRefund } from '../trade/cases'
import type { ShopOrder } from '../trade/order'
import { findShopOrder, ordersNamed } from '../trade/orderBook'
import { boughtUnits, cancelOrder, may, receiveOrder } from '../trade/orderLife'
import { searchOrders, type FoundOrder } from '../trade/orderSearch'
import { addAvailable } from '../trade/purchaseList'

const record = ({ big, bond, orders }: FoundOrder) => orderRecord(big, bond, orders)

type Step = Parameters<typeof may>[1]

/** Those of the named orders that a step is open to. When there are none, all of them, to be refused. */
function ordersFor(buyer: Buyer, name: unknown, step: Step) {
  const orders = ordersNamed(buyer, name)
  const open = orders.filter(order => may(order, step))
  return open.length ? open : orders
}

function receive(buyer: Buyer, orders: ShopOrder[]) {
  if (orders.some(({ big }) => big.buyer !== buyer)) refuse('亲情号的订单由其本人确认收货')
  if (orders.length > 1 && !orders.every(order => may(order, 'receive')))
    refuse('订单状态已变化，请刷新后重试')
  orders.forEach(receiveOrder)
  return {}
}

function orderAgain(buyer: Buyer, name: unknown) {
  if (!addAvailable(buyer, ordersNamed(buyer, name).flatMap(boughtUnits))) refuse('订单中的商品已下架')
  return {}
}

/** The order list, and what a buyer can do with an order. */
export const answers = {
  'order.getBuyerOrderInventedList': ({ buyer, body, query }) => {
    const page = paged(searchOrders(buyer, body), query)
    return { ...page, rows: page.rows.map(record) }
  },

  'order.getBuyerOrderInventedListByNo': ({ buyer, body }) => {
    const found = searchOrders(buyer, body).find(({ big }) => big.no === body.orderInventedNo)
    return { data: found ? record(found) : null }
  },

  'order.selectAllWaitPayOrderInvented': ({ buyer, body }) => ({
    data: searchOrders(buyer, { ...body, buyerOrderStatus: BuyerOrderStatus.unpaid }).map(record),
  }),
  'order.selectAllWaitReceiveOrderInvented': ({ buyer, body }) => ({
    data: searchOrders(buyer, { ...body, buyerOrderStatus: BuyerOrderStatus.shipped }).map(record),
  }),

  'order.cancelOrder': ({ buyer, body }) => {
    ordersFor(buyer, body.orderId, 'cancel').forEach(order => cancelOrder(order, '买家取消订单'))
    return {}
  },
  'order.cancelOrderInvented': ({ buyer, body }) => {
    ordersFor(buyer, body.orderInventedNo, 'cancel').forEach(order => cancelOrder(order, '买家取消订单'))
    return {}
  },

  'order.orderremind': ({ buyer, body }) => {
    if (!ordersNamed(buyer, body.orderId).some(order => may(order, 'ship'))) refuse('订单不是待发货状态')
    return { msg: '已提醒商家尽快发货' }
  },
  'order.remindDelivery': ({ buyer, query }) => {
    if (!may(findShopOrder(buyer, query.orderId), 'ship')) refuse('订单不是待发货状态')
    return { msg: '已提醒商家尽快发货' }
  },

  'order.receive': ({ buyer, path: [id] }) => receive(buyer, ordersFor(buyer, id, 'receive')),
  'order.confirmReceiveBatch': ({ buyer, body }) => {
    if (!body.length) refuse('请先选择订单')
    return receive(
      buyer,
      body.map(id => findShopOrder(buyer, id)),
    )
  },

  'order.refundApplyCheckForLocal': ({ buyer, path: [no] }) => {
    const open = ordersNamed(buyer, no).map(openCaseOf).find(Boolean)
    return { msg: open ? String(open.id) : '' }
  },
  'order.refund': ({ buyer, body }) => {
    const orders = ordersFor(buyer, body.orderId, 'refund')
    orders.forEach(checkQuickRefund)
    for (const order of orders) openQuickRefund(order, body.aftersalesApplyReason, body.applyRemark)
    return { data: { msg: '退款申请已提交，请等待商家审核' } }
  },

  'order.removeByOrderId': ({ buyer, path: [id] }) => {
    const order = findShopOrder(buyer, id)
    if (order.status !== BuyerOrderStatus.cancelled && order.status !== BuyerOrderStatus.completed)
      refuse('只能删除已完成或已取消的订单')
    order.isHidden = true
    return {}
  },

  'order.addShoppingGoodsByOrder': ({ buyer, path: [id] }) => orderAgain(buyer, id),
  'order.buyAgain': ({ buyer, path: [id] }) => orderAgain(buyer, id),
} satisfies Answers
