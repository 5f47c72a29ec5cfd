import { middleOf, type Measure } from './results'

/** The categories tab, from its largest entry to another one and back. */
export const measure: Measure = async ({ openPhone, tell }) => {
  const phone = await openPhone({ at: '/#/pages/module/classify/classify' })
  await phone.see('场景选购')
  const back = () => phone.tap('农具园艺', '园林修剪')
  const time = await middleOf(5, async () => Math.max(await phone.tap('场景选购', '春耕农忙'), await back()))
  tell('Another entry of the categories tab', 100, time)
  await phone.close()
}
