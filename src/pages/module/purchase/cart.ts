import { inject, provide, type InjectionKey } from 'vue'
import type { Deletion } from './deletion'
import type { Entry, Line } from './entries'
import type { BoxKind, Selection } from './selection'

/** What the parts of a list of goods to order show, and what they let the buyer do with it. */
export interface Cart extends Selection {
  tap(kind: BoxKind, entries: Entry[]): unknown
  changeCount(line: Line, count: number): unknown
  remove(deletion: Deletion): Promise<unknown>
  /** Has the buyer choose other specifications in place of a line. */
  reselect(line: Line): unknown
}

const cartKey: InjectionKey<Cart> = Symbol('cart')

export const provideCart = (cart: Cart) => provide(cartKey, cart)

export function useCart(): Cart {
  const cart = inject(cartKey, undefined)
  if (!cart) throw new Error('This component lies outside any purchase list.')
  return cart
}
