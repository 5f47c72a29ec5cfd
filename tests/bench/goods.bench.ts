import { median, milliseconds, type Measure } from './results'

/** From a card of the home page to the goods page, a new goods each time. */
export const measure: Measure = async openPhone => {
  const phone = await openPhone()
  await phone.until(() => document.querySelectorAll('.goods-card').length > 5)
  const times = []
  for (let index = 0; index < 12; index++) {
    times.push(await phone.run(openGoods, index))
    await phone.timeFromTap('返回', '五金工具')
  }
  await phone.close()
  return [
    {
      what: 'From a tap on a card to picture, name and price, less the answers, median',
      measured: milliseconds(median(times)),
      goal: '150 ms',
    },
  ]
}

/** In the page: from the tap until everything is painted, less the time of both answers. */
async function openGoods(index: number) {
  const painted = () => new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))
  const card = document.querySelectorAll<HTMLElement>('.goods-card')[index]
  card.scrollIntoView()
  await new Promise(resolve => setTimeout(resolve, 500))

  performance.clearResourceTimings()
  const start = performance.now()
  card.click()
  const picture = () => document.querySelector<HTMLImageElement>('.goods-and-detail img')
  while (!picture()?.complete || !document.querySelector('.goods-and-detail h1')) await painted()
  await painted()
  const time = performance.now() - start
  // A tap so soon after another one wouldn't be taken on the new page.
  await new Promise(resolve => setTimeout(resolve, 500))

  const answers = performance.getEntriesByType('resource')
  const isNeeded = ({ name }: PerformanceEntry) =>
    /\/goods\/detail\b/.test(name) || name === picture()!.currentSrc
  return answers.filter(isNeeded).reduce((rest, { duration }) => rest - duration, time)
}
