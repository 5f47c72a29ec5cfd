import { median, milliseconds, scrollThrough, type Measure } from './results'

const rows = 1000

/** The results of a search, opened by a tap on a category, and scrolled through. */
export const measure: Measure = async openPhone => {
  const home = await openPhone()
  await home.see('五金工具')
  await home.timeFromTap('五金工具', '螺丝刀')
  const times = []
  for (let round = 0; round < 12; round++) {
    const time = await home.timeFromTap('螺丝刀', '最小10把起批')
    times.push(time - (await home.run(timeOfAnswer)))
    await home.timeFromTap('返回', '螺丝刀')
  }
  await home.close()

  const tasks = []
  for (let round = 0; round < 3; round++) {
    const phone = await openPhone({ at: '/#/pages/module/recommend/search-result?words=' })
    await phone.until(() => document.getElementsByClassName('found-goods').length > 0)
    tasks.push((await phone.work(() => phone.run(scrollThrough, 'found-goods', rows))).longest)
    await phone.close()
  }
  return [
    {
      what: 'From a tap to the results of a search, less the answer, median',
      measured: milliseconds(median(times)),
      goal: '200 ms',
    },
    {
      what: `Longest task while ${rows} results are scrolled through, middle of three runs`,
      measured: milliseconds(median(tasks)),
      goal: '50 ms',
    },
  ]
}

/** In the page. */
function timeOfAnswer() {
  const calls = performance.getEntriesByType('resource')
  return calls.findLast(({ name }) => /\/goods\/search\b/.test(name))!.duration
}
