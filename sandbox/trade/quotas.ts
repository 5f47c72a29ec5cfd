import { buyerState, type Buyer } from '../buyer'
import { worldState } from '../world'

/** Units that have gone at activity prices, by quota: of everybody, and of each buyer. */
const unitsSold = worldState('unitsSold', () => new Map<string, number>())
const unitsBought = buyerState('unitsBought', () => new Map<string, number>())

export const soldOf = (buyer: Buyer, quota: string) => ({
  toAll: unitsSold(buyer.world).get(quota) ?? 0,
  toBuyer: unitsBought(buyer).get(quota) ?? 0,
})

/** Counts units that a buyer takes at an activity price, or gives back with a negative number. */
export function countSold(buyer: Buyer, { name, units }: { name: string; units: number }) {
  for (const sold of [unitsSold(buyer.world), unitsBought(buyer)])
    sold.set(name, (sold.get(name) ?? 0) + units)
}
