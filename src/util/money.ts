import Big from 'big.js'
import type { Price } from '@/api/records/goods'

export type Amount = Price | Big | undefined

/**
 * An exact amount to calculate with, `money(price).times(count).plus(freight)`, and to compare, `money(sum).gt(limit)`.
 * Plain numbers lose cents.
 * What is missing or can't be read counts as nothing.
 */
export function money(amount: Amount): Big {
  if (amount instanceof Big) return amount
  const number = Number(amount)
  return new Big(Number.isFinite(number) ? number : 0)
}

export const total = (amounts: Amount[]): Big =>
  amounts.reduce<Big>((sum, amount) => sum.plus(money(amount)), money(0))

/** Whether a text is an amount to pay, with two decimals at the most. "0.00" is one, "0" isn't. */
export const isAmount = (text: string | number) => /^([1-9]\d*(\.\d{1,2})?|0\.\d{1,2})$/.test(String(text))

/** Points are whole: what is left over is dropped. */
export const wholePoints = (amount: Amount): number => Math.trunc(money(amount).toNumber())

/** An amount with exactly two decimals; an exact half is rounded up. */
export const parseMoney = (amount: Amount): string => money(amount).toFixed(2, Big.roundHalfUp)

/**
 * How the decimals of a price are written, which are always small: as they stand, but 12 as 12.00; filled up to two;
 * rounded to two; or as they stand, if there are any.
 */
export type PriceForm = 'given' | 'padded' | 'rounded' | 'plain'

/** A price in its large part and the small one behind it. Whoever shows 0 for a missing price says so. */
export function priceParts(price: Amount, form: PriceForm): [large: string, small: string] {
  const text = String(price ?? '')
  if (!text) return ['--', '']
  const [whole, decimals] = (form === 'rounded' ? parseMoney(price) : text).split('.')
  if (form === 'plain') return [whole, decimals ? `.${decimals}` : '']
  return [whole, `.${(decimals || '00').padEnd(form === 'given' ? 0 : 2, '0')}`]
}
