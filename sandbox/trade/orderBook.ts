import { buyerState, type Buyer } from '../buyer'
import { household, type FamilyBond } from './family'
import type { BigOrder } from './order'
import { seedOrders } from './seededOrders'

/** All that a buyer has ever ordered, the newest first. */
export const ordersOf = buyerState(seedOrders)

/** What a buyer sees in the order list: the own orders, and those of the family accounts. */
export const visibleOrders = (buyer: Buyer): { big: BigOrder; bond?: FamilyBond }[] =>
  household(buyer)
    .flatMap(({ owner, bond }) => ordersOf(owner).map(big => ({ big, bond })))
    .sort((one, other) => other.big.created - one.big.created)
