import { middleOf, type Measure } from './results'

/** Somebody types the price of what he offers in the second-hand market. */
export const measure: Measure = async ({ openPhone, tell }) => {
  const phone = await openPhone({ at: '/#/pages/module/usedReleaseGoods/publish' })
  await phone.see('¥ 0.00')
  await phone.tap('¥ 0.00', '想卖多少钱')
  const key = await middleOf(5, async () => (await phone.work(() => buyer.tap('8'))).total)
  tell('Work after a key of the keypad', 50, key)
  await phone.close()
}
