import { is } from '@/api/codes'
import { BuyerOrderStatus, type OrderInvented, type ShopOrder } from '@/api/records/order'
import { total } from '@/util/money'
import type { ListedStatus } from './orderStates'

/**
 * What the user has ticked and folded in the order list. It goes by the numbers of the orders, so that it outlives
 * whatever the back end has to say of them.
 */
export interface OrderMarks {
  /** Big orders that are ticked as a whole. */
  wholes: Set<string>
  /** Shops' orders. */
  orders: Set<string>
  /** Big orders of which only the first shop shows. */
  folded: Set<string>
}

export const noMarks = (): OrderMarks => ({ wholes: new Set(), orders: new Set(), folded: new Set() })

const set = (marks: Set<string>, no: string, isMarked: boolean) =>
  void (isMarked ? marks.add(no) : marks.delete(no))

/** Only the family account itself can tell that its goods have arrived. */
export const isLocked = (whole: OrderInvented, status: ListedStatus) =>
  is(status, BuyerOrderStatus.shipped) && Boolean(whole.buyerFamilyFlag)

/** Ticks a big order with all its parts, which then show; or takes all these ticks away. */
export function tickWhole(
  marks: OrderMarks,
  { orderInventedNo, inventedShopListDtos }: OrderInvented,
  isTicked = !marks.wholes.has(orderInventedNo),
) {
  set(marks.wholes, orderInventedNo, isTicked)
  for (const { orderNo } of inventedShopListDtos) set(marks.orders, orderNo, isTicked)
  if (isTicked) marks.folded.delete(orderInventedNo)
}

/** Ticks one shop's order. The big order follows its parts, as long as all of them are listed. */
export function tickOrder(marks: OrderMarks, whole: OrderInvented, { orderNo }: ShopOrder) {
  set(marks.orders, orderNo, !marks.orders.has(orderNo))
  const parts = whole.inventedShopListDtos
  if (parts.length >= Number(whole.orderCounts))
    set(
      marks.wholes,
      whole.orderInventedNo,
      parts.every(part => marks.orders.has(part.orderNo)),
    )
}

export const tickedOrders = (marks: OrderMarks, list: OrderInvented[]): ShopOrder[] =>
  list.flatMap(whole => whole.inventedShopListDtos).filter(({ orderNo }) => marks.orders.has(orderNo))

export const amountOf = (orders: ShopOrder[]) => total(orders.map(({ realAmount }) => realAmount))

/** Every big order is ticked that can be. */
export function isAllTicked({ wholes }: OrderMarks, list: OrderInvented[], status: ListedStatus) {
  const free = list.filter(whole => !isLocked(whole, status))
  return free.length > 0 && free.every(({ orderInventedNo }) => wholes.has(orderInventedNo))
}

/** The marks after a tap on "全选". */
export function allTicked(list: OrderInvented[], status: ListedStatus): OrderMarks {
  const marks = noMarks()
  for (const whole of list)
    if (isLocked(whole, status)) marks.folded.add(whole.orderInventedNo)
    else tickWhole(marks, whole, true)
  return marks
}
