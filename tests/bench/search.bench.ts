/*
 * Times the way from a category to its search results five times on one phone, then finds the
 * longest task while the results of a search without words are scrolled through on another.
 */
import { middleOf, type Measure } from './results'

/** The results of a search, opened by a tap on a category, and scrolled through. */
export const measure: Measure = async ({ openPhone, tell }) => {
  const home = await openPhone()
  await home.see('五金工具')
  await home.tap('五金工具', '螺丝刀')
  const time = await middleOf(5, async () => {
    const time = await home.tap('螺丝刀', '最小10把起批', '/goods/search')
    // Each round has to end where the next one taps.
    await home.tap('返回', '螺丝刀')
    return time
  })
  tell('From a tap to the results of a search, less the answer', 200, time)
  await home.close()

  const phone = await openPhone({ at: '/#/pages/module/recommend/search-result?words=' })
  await phone.see('.found-goods')
  const { longest } = await phone.work(() => buyer.scrollThrough('found-goods', 300))
  tell('Longest task while 300 results are scrolled through', 50, longest)
  await phone.close()
}
