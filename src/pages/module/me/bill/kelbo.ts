import { is } from '@/api/codes'
import { KelboMove, type KelboLedgerEntry } from '@/api/records/member'
import type { Target } from '@/shell'
import { money } from '@/util/money'

/** How many Kelbo an amount buys, at so many for a yuan; half ones are rounded up. Nothing buys none. */
export const kelboFor = (amount: string, rate = 0): number =>
  Math.max(0, Number(money(amount).times(rate).toFixed(0)))

/** A movement as it is written: "+5" or "-80". */
export const movedText = ({ getOrUse, kelboNum }: KelboLedgerEntry) =>
  `${is(getOrUse, KelboMove.gained) ? '+' : '-'}${kelboNum}`

/** The page of the order that a movement belongs to: that of one shop, or the whole one. */
export function orderPageOf({ orderId, orderInventedId }: KelboLedgerEntry): Target | undefined {
  if (orderId) return { path: '/pages/module/order/orderDetails', query: { orderId } }
  if (orderInventedId)
    return { path: '/pages/module/order/biiOrderDetails', query: { orderId: orderInventedId } }
}
