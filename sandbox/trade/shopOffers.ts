import type { Goods } from '../seed/catalogue'
import { gifts, type Gift } from '../seed/gifts'
import { reductionOf } from '../seed/promotions'
import type { Shop } from '../seed/shops'
import { worldState, type World } from '../world'
import { toCents } from './cents'
import { reachedTier } from './sums'

/** Some units of a goods and what they cost, in cents. */
interface Bought {
  goods: Goods
  amount: number
}

const amountOf = (lines: Bought[], counts: (goods: Goods) => unknown) =>
  lines.reduce((sum, { goods, amount }) => (counts(goods) ? sum + amount : sum), 0)

/** What the shop's part of an order is reduced by. */
export const reductionFor = ({ fullReduction }: Shop, lines: Bought[]) =>
  fullReduction && reachedTier(fullReduction, amountOf(lines, reductionOf))

/** The gifts that a shop's part of an order has earned. */
export const giftsFor = (shop: Shop, lines: Bought[]): Gift[] =>
  gifts.filter(
    ({ shop: giver, goodsIds, requirement }) =>
      giver === shop &&
      amountOf(lines, ({ goodsId }) => !goodsIds || goodsIds.includes(goodsId)) >= toCents(requirement),
  )

/** How many of each gift there are, beside what the shop sells of the goods. */
export const giftStock = worldState(
  'giftStock',
  (): Map<Gift, number> => new Map(gifts.map(gift => [gift, 200])),
)

export const isInStock = (world: World, gift: Gift) => giftStock(world).get(gift)! > 0

/** Counts gifts that come back, or with a negative number those that go. */
export const countGift = (world: World, gift: Gift, count: number) =>
  giftStock(world).set(gift, giftStock(world).get(gift)! + count)
