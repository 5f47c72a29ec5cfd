import { refuse } from '../answer'
import type { Buyer } from '../buyer'
import { worldState, type World } from '../world'
import type { UsedOrder } from './order'
import { may, reserve } from './orderLife'
import { seededOrders } from './seededOrders'

/** Who looks at an order: its buyer, or its seller. */
export type Side = 'bought' | 'sold'

const owners = { bought: 'buyerId', sold: 'sellerId' } as const

const orders = worldState('usedOrders', (world): UsedOrder[] => {
  const seeded = seededOrders(world)
  for (const order of seeded) if (may(order, 'pay')) reserve(world, order)
  return seeded
})

/** What somebody has bought or sold, the latest first. */
export const usedOrdersOf = ({ world, id }: Buyer, side: Side): UsedOrder[] =>
  orders(world)
    .filter(order => order[owners[side]] === id && !order.deletedBy.includes(id))
    .sort((one, other) => other.times.created - one.times.created)

/** The orders that a seller has the money for, also those that he has deleted from his list. */
export const earnedBy = ({ world, id }: Buyer): UsedOrder[] =>
  orders(world).filter(({ sellerId, status }) => sellerId === id && status === 'finished')

/** How often somebody has sold something. Where the money has gone back, he hasn't. */
export const salesOf = (world: World, sellerId: number) =>
  orders(world).filter(
    order => order.sellerId === sellerId && order.times.paid && order.status !== 'canceled',
  ).length

/** Refuses the orders of others as if there were none. */
export const findUsedOrder = (buyer: Buyer, side: Side, id: unknown): UsedOrder =>
  usedOrdersOf(buyer, side).find(order => order.id === Number(id)) ?? refuse('订单不存在')

export function addUsedOrder(world: World, order: UsedOrder) {
  orders(world).push(order)
  reserve(world, order)
}

/** It leaves this one's list, and stays in the other's. */
export function deleteUsedOrder({ id }: Buyer, order: UsedOrder) {
  if (order.status !== 'finished' && order.status !== 'canceled') refuse('订单尚未结束，不能删除')
  order.deletedBy.push(id)
}
