import { BuyerOrderStatus } from '../../src/api/records/order'
import { refuse } from '../answer'
import type { Buyer } from '../buyer'
import type { ShopOrder } from './order'
import { ordersNamed } from './orderBook'
import { may, receiveOrder } from './orderLife'

/** Those of the named orders that a step is open to. When there are none, all of them, to be refused. */
export function ordersFor(buyer: Buyer, name: unknown, step: Parameters<typeof may>[1]) {
  const orders = ordersNamed(buyer, name)
  const open = orders.filter(order => may(order, step))
  return open.length ? open : orders
}

/** A buyer confirms that his orders have arrived: all of them, or none. */
export function confirmReceipt(buyer: Buyer, orders: ShopOrder[]) {
  if (!orders.length) refuse('请先选择订单')
  if (orders.some(({ big }) => big.buyer !== buyer)) refuse('亲情号的订单由其本人确认收货')
  if (orders.length > 1 && !orders.every(order => may(order, 'receive')))
    refuse('订单状态已变化，请刷新后重试')
  orders.forEach(receiveOrder)
}

/** An order leaves the list of this one, be it his own or that of a family account. */
export function deleteOrder({ id }: Buyer, order: ShopOrder) {
  if (order.status !== BuyerOrderStatus.cancelled && order.status !== BuyerOrderStatus.completed)
    refuse('只能删除已完成或已取消的订单')
  order.deletedBy.push(id)
}
