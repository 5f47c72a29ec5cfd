/*
 * Scrolls the home page until 300 goods cards are there, and reports the longest task that ran
 * meanwhile.
 */
import type { Measure } from './results'

/** The page that every buyer sees first. */
export const measure: Measure = async ({ openPhone, tell }) => {
  const phone = await openPhone()
  await phone.see('.goods-card')
  const { longest } = await phone.work(() => buyer.scrollThrough('goods-card', 300))
  tell('Longest task while 300 goods of the home page are scrolled through', 50, longest)
  await phone.close()
}
