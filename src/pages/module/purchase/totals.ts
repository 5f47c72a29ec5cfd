import type Big from 'big.js'
import { total } from '@/util/money'
import { amountOf, cartPrice } from '@/util/prices'
import { isLine, type Entry, type Line } from './entries'
import type { Keys } from './selection'

/** What the ticked lines come to. */
export interface Totals {
  amountTo: Big
  /** The Kelbo that the buyer gets back. */
  virtualMoney: Big
  /** Shops, counted once for each list that they stand on. */
  numberStore: number
  kindAmount: number
  /** Lines, not units. */
  numberAmount: number
}

export const tickedLines = (entries: Entry[], ticked: Keys): Line[] =>
  entries.filter(isLine).filter(({ key, sku }) => ticked.has(key) && sku.stock > 0)

export function totalsOf(lines: Line[]): Totals {
  const amounts = lines.map(({ sku }) => amountOf(sku.goodsCount, cartPrice(sku)))
  return {
    amountTo: total(amounts),
    virtualMoney: total(amounts.map((amount, index) => amount.times(lines[index].sku.returnKelboRatio || 0))),
    numberStore: new Set(lines.map(({ shop }) => shop)).size,
    kindAmount: new Set(lines.map(({ goods }) => goods)).size,
    numberAmount: lines.length,
  }
}
