import { median, milliseconds, type Measure } from './results'

/** The categories tab, from its largest entry to another one and back. */
export const measure: Measure = async openPhone => {
  const phone = await openPhone({ at: '/#/pages/module/classify/classify' })
  await phone.see('场景选购')
  const times = []
  for (let round = 0; round < 11; round++) {
    times.push(await phone.timeFromTap('场景选购', '春耕农忙'))
    times.push(await phone.timeFromTap('农具园艺', '园林修剪'))
  }
  await phone.close()
  return [
    {
      what: 'Another entry of the categories tab, median',
      measured: milliseconds(median(times)),
      goal: '100 ms',
    },
  ]
}
