/*
 * Narrows what a buyer sees in the order list to what a query asks for. The dates sift whole big
 * orders; the other criteria sift their parts, shop by shop, and a big order with no part left
 * drops out. A criterion that is left out lets everything pass.
 */
import dayjs, { type ManipulateType } from 'dayjs'
import { is } from '../../src/api/codes'
import { OrderDateType, type OrderListQuery } from '../../src/api/records/order'
import type { FamilyBond } from '../account/family'
import type { Buyer } from '../buyer'
import { now } from '../clock'
import type { BigOrder, ShopOrder } from './order'
import { isListed, visibleOrders } from './orderBook'

/** A big order with those of its parts that were asked for. */
export interface FoundOrder {
  big: BigOrder
  bond?: FamilyBond
  orders: ShopOrder[]
}

/** Whether a text holds what somebody has typed, if anything. */
export const has = (text: string, part?: string) =>
  text.toLowerCase().includes(part?.trim().toLowerCase() ?? '')

const periods: Record<OrderDateType, [count: number, unit: ManipulateType]> = {
  [OrderDateType.threeDays]: [3, 'day'],
  [OrderDateType.week]: [7, 'day'],
  [OrderDateType.thirtyDays]: [30, 'day'],
  [OrderDateType.threeMonths]: [3, 'month'],
  [OrderDateType.halfYear]: [6, 'month'],
  [OrderDateType.year]: [1, 'year'],
}

/** What a buyer finds among his orders, without those that he has deleted. */
export function searchOrders(buyer: Buyer, query: OrderListQuery): FoundOrder[] {
  const { createTimeStart, createTimeEnd, orderDateType } = query
  const period = orderDateType && periods[orderDateType]
  // A named period takes the place of a typed start, while a typed end still applies. It is
  // counted back from the world's own clock, which tests can move.
  const start = period
    ? dayjs(now(buyer.world)).subtract(...period)
    : createTimeStart && dayjs(createTimeStart)
  // The last day counts in full, so an order made at 18:00 on it is still found.
  const end = createTimeEnd ? dayjs(createTimeEnd).endOf('day') : undefined

  return visibleOrders(buyer)
    .filter(({ big }) => !(start && start.isAfter(big.created)) && !end?.isBefore(big.created))
    .map(found => ({
      ...found,
      orders: found.big.orders.filter(order => isListed(buyer, order) && isWanted(order, query)),
    }))
    .filter(({ orders }) => orders.length > 0)
}

function isWanted(order: ShopOrder, query: OrderListQuery) {
  const goods = order.lines.map(line => line.goods)
  const names = [
    order.no,
    order.big.no,
    order.shop.name,
    ...goods.flatMap(item => [item.title, item.spuCode]),
  ]
  // The key words may match any one of the names, but title and code have to match in the same
  // goods, not in two lines of one order.
  return (
    (!query.buyerOrderStatus || is(query.buyerOrderStatus, order.status)) &&
    names.some(name => has(name, query.queryKeyWords)) &&
    goods.some(item => has(item.title, query.goodsTitle) && has(item.spuCode, query.goodsSpuCode)) &&
    has(order.no, query.orderNo) &&
    has(order.big.no, query.orderInventedNo)
  )
}
