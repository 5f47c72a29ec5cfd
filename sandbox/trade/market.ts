import { formerShops, type Shop } from '../seed/shops'
import { worldState } from '../world'

/** What the market asks of orders. Switches change it. */
export const marketRules = worldState('marketRules', () => ({
  /** Yuan that orders must come to before they can be paid. */
  minimumAmount: 0,
  /** Yuan that one payment can carry. */
  paymentLimit: 50_000,
}))

/** Shops that have closed for good. */
export const closedShops = worldState('closedShops', () => new Set<Shop>(formerShops))
