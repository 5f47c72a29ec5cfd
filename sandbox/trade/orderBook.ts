import { BuyerOrderStatus } from '../../src/api/records/order'
import { household, type FamilyBond } from '../account/family'
import { refuse } from '../answer'
import { buyerState, type Buyer } from '../buyer'
import { toYuan } from './cents'
import { spentOn, type BigOrder, type ShopOrder } from './order'
import { seedOrders } from './seededOrders'

/** All that a buyer has ever ordered, the newest first. */
export const ordersOf = buyerState('orders', seedOrders)

/** Whoever sees an order can delete it from his list. It stays in those of others. */
export const isListed = ({ id }: Buyer, { deletedBy }: ShopOrder) => !deletedBy.includes(id)

/** The shops' orders of a buyer, without those that the buyer has deleted. */
export const ownOrders = (buyer: Buyer) =>
  ordersOf(buyer)
    .flatMap(({ orders }) => orders)
    .filter(order => isListed(buyer, order))

/** The yuan for which a buyer has bought goods, by when the orders were paid or received. What came back doesn't count. */
export function boughtFor(buyer: Buyer, step: 'paid' | 'received', from: number, until = Infinity) {
  const isMeant = ({ status, times: { [step]: time = 0 } }: ShopOrder) =>
    status !== BuyerOrderStatus.cancelled && time >= from && time <= until
  const orders = ordersOf(buyer).flatMap(big => big.orders.filter(isMeant))
  return toYuan(spentOn(orders.flatMap(({ lines }) => lines)))
}

/** The parcels that are on their way to a buyer. */
export const parcelsTo = (buyer: Buyer) =>
  ownOrders(buyer)
    .filter(({ status }) => status === BuyerOrderStatus.shipped)
    .flatMap(order => order.parcels.map(parcel => ({ order, parcel })))
    .filter(({ parcel }) => !parcel.isSigned)

/** The ids of all that a buyer has ever ordered. */
export const boughtGoods = (buyer: Buyer) =>
  new Set(
    ordersOf(buyer).flatMap(({ orders }) =>
      orders.flatMap(({ lines }) => lines.map(({ goods: { goodsId } }) => goodsId)),
    ),
  )

/** What a buyer sees in the order list: the own orders, and those of the family accounts. */
export const visibleOrders = (buyer: Buyer): { big: BigOrder; bond?: FamilyBond }[] =>
  household(buyer)
    .flatMap(({ owner, bond }) => ordersOf(owner).map(big => ({ big, bond })))
    .sort((one, other) => other.big.created - one.big.created)

/** Orders go by their ids and by their numbers. */
const isNamed = ({ id, no }: { id: number; no: string }, name: unknown) => no === name || id === Number(name)

/** One shop's order. Refuses those of strangers as if there were none. */
export const findShopOrder = (buyer: Buyer, name: unknown): ShopOrder =>
  visibleOrders(buyer)
    .flatMap(({ big }) => big.orders)
    .find(order => isNamed(order, name)) ?? refuse('订单不存在')

/** Several, each once. */
export const findShopOrders = (buyer: Buyer, names: unknown[]): ShopOrder[] => [
  ...new Set(names.map(name => findShopOrder(buyer, name))),
]

export const findBigOrder = (buyer: Buyer, name: unknown): BigOrder =>
  visibleOrders(buyer).find(({ big }) => isNamed(big, name))?.big ?? refuse('订单不存在')

/** What a name stands for: a whole big order, or one shop's part of it. */
export function orderNamed(buyer: Buyer, name: unknown): { id: number; no: string; orders: ShopOrder[] } {
  const whole = visibleOrders(buyer).find(({ big }) => isNamed(big, name))?.big
  if (whole) return whole
  const order = findShopOrder(buyer, name)
  return { id: order.id, no: order.no, orders: [order] }
}

export const ordersNamed = (buyer: Buyer, name: unknown): ShopOrder[] => orderNamed(buyer, name).orders
