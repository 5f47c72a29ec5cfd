import type { FullReduction } from '../seed/shops'
import { spread, toCents } from './cents'

// Every amount here is in cents.

/** Some units of one specification at their prices. */
export interface PricedLine {
  count: number
  /** Of one unit, for whoever has no better price. */
  regularPrice: number
  memberPrice?: number
  /** The activity price, and how many units the buyer gets at it. */
  offer?: { price: number; units: number }
}

/** The units at each price. An activity price comes before a member price, as long as its units last. */
export function splitByPrice({ count, regularPrice, memberPrice, offer }: PricedLine) {
  if (!offer) return [{ count, price: memberPrice ?? regularPrice, isOffer: false }]
  const units = Math.min(count, offer.units)
  return [
    { count: units, price: offer.price, isOffer: true },
    { count: count - units, price: regularPrice, isOffer: false },
  ].filter(part => part.count)
}

/** The highest amount of a full reduction that is reached. */
export const reachedTier = ({ tiers }: FullReduction, amount: number) =>
  tiers.findLast(({ fullAmount }) => amount >= toCents(fullAmount))

/** What one shop's part of an order comes to. */
export interface ShopPart {
  /** Of all its lines. */
  goods: number
  reduction: number
  shopCoupon: number
  freight: number
}

/** A shop's part with its share of what is taken off the whole order. */
export interface ShopSums extends ShopPart {
  /** After what the shop itself takes off. */
  subtotal: number
  platformCoupon: number
  kelbo: number
  payable: number
}

export interface Sums {
  shops: ShopSums[]
  /** All subtotals. */
  amount: number
  platformCoupon: number
  kelbo: number
  freight: number
  payable: number
}

const sumOf = (amounts: number[]) => amounts.reduce((sum, amount) => sum + amount, 0)

/** Adds an order up. Nothing takes off more than is left, and nothing is taken off the freight. */
export function sumUp(parts: ShopPart[], deductions: { platformCoupon?: number; kelbo?: number } = {}): Sums {
  const subtotals = parts.map(({ goods, reduction, shopCoupon }) =>
    Math.max(0, goods - reduction - shopCoupon),
  )
  const amount = sumOf(subtotals)
  const platformCoupon = Math.min(amount, deductions.platformCoupon ?? 0)
  const kelbo = Math.min(amount - platformCoupon, deductions.kelbo ?? 0)
  const couponShares = spread(platformCoupon, subtotals)
  const left = subtotals.map((subtotal, index) => subtotal - couponShares[index])
  const kelboShares = spread(kelbo, left)
  const shops = parts.map((part, index): ShopSums => {
    return {
      ...part,
      subtotal: subtotals[index],
      platformCoupon: couponShares[index],
      kelbo: kelboShares[index],
      payable: left[index] - kelboShares[index] + part.freight,
    }
  })
  const freight = sumOf(parts.map(part => part.freight))
  return {
    shops,
    amount,
    platformCoupon,
    kelbo,
    freight,
    payable: sumOf(shops.map(({ payable }) => payable)),
  }
}
