import type { Id } from '@/api'
import { isSet } from '@/api/codes'
import { findCarts, loadCarts, type Telling } from './carts'
import { plainText } from './html'

/** How many pieces stand on the buyer's purchase list, by the id of their specification. */
export type Listed = Record<string, number>

/** Counts them: all, or those that a goods' title finds. Other goods may share that. */
export async function countListed(title?: string | null, ...telling: Telling): Promise<Listed> {
  const words = plainText(title).trim()
  const shops = await (words ? findCarts(words, ...telling) : loadCarts(...telling))
  const listed: Listed = {}
  // What family accounts want stands on lists of their own.
  const own = shops.filter(({ isFamilyNo }) => !isSet(isFamilyNo)).flatMap(shop => shop.shoppingCartGoodsList)
  for (const { goodsSkuId, goodsCount } of own.flatMap(({ goodsSkuList }) => goodsSkuList))
    listed[goodsSkuId] = (listed[goodsSkuId] ?? 0) + goodsCount
  return listed
}

export interface Pieces {
  goodsSkuId: Id
  goodsCount: number
}

const risen = ({ goodsSkuId }: Pieces, before: Listed, now: Listed) =>
  (now[goodsSkuId] ?? 0) - (before[goodsSkuId] ?? 0)

/** Whether all of these have come since. Another phone may have brought more. */
export const haveCome = (lines: Pieces[], before: Listed, now: Listed) =>
  lines.every(line => risen(line, before, now) >= line.goodsCount)

/** Whether some of these have: as many as there still were. */
export const someHaveCome = (lines: Pieces[], before: Listed, now: Listed) =>
  lines.some(line => risen(line, before, now) > 0)
