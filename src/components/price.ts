import type { Price } from '@/api/records/goods'

/**
 * How a price is written: as it stands; split, with its decimals as they stand (12.5 as 12 . 5), filled up
 * to two (12 . 50) or rounded to two.
 */
export type PriceForm = 'plain' | 'given' | 'padded' | 'rounded'

/** An amount with exactly two decimals; an exact half is rounded up. */
export function parseMoney(price?: Price): string {
  // Moving the point within the text keeps 1.005 from becoming 100.49999999999999 cents.
  const cents = Math.round(Number(`${price || 0}e2`)) || 0
  return (cents / 100).toFixed(2)
}

/** A price in its large part and the small one behind it. */
export function priceParts(price: Price | undefined, form: PriceForm): [large: string, small: string] {
  const text = form === 'rounded' ? parseMoney(price) : String(price ?? '')
  if (!text) return form === 'padded' ? ['0', '.00'] : ['--', '']
  if (form === 'plain') return [text, '']
  const [whole, decimals] = text.split('.')
  return [whole, `.${(decimals || '00').padEnd(form === 'padded' ? 2 : 0, '0')}`]
}
