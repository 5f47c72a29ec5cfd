import { middleOf, type Measure } from './results'

const categories = ['五金工具', '电动工具', '紧固件', '门窗锁具', '劳保安防']

/** Feeds of the second-hand market, each for the first time, so that their pictures have to come as well. */
export const measure: Measure = async ({ openPhone, tell }) => {
  const firstCard = '[data-path$="usedClassify/index"] .goods-card'
  const phone = await openPhone({ at: '/#/pages/module/usedHome/index' })
  await phone.see('仓储搬运')
  await phone.tap('仓储搬运', firstCard)
  const time = await middleOf(categories.length, async round => {
    await phone.tap('返回', '回商城')
    return phone.tap(categories[round], firstCard, '/goods/list/main')
  })
  tell('From a tap to the first used goods of a category, less the answer', 200, time)
  await phone.close()
}
