import { median, milliseconds, type Measure } from './results'

/** Three hundred favourite goods, all of them loaded. */
export const measure: Measure = async openPhone => {
  const phone = await openPhone({ at: '/#/pages/module/system/myCollection?tableIss=1' })
  await phone.see('编辑')
  await phone.run(loadAll)
  await phone.timeFromTap('编辑', '全选')
  const tick = await phone.tapTimes('选择')
  const all = await phone.tapTimes('全选')
  await phone.close()
  return [
    { what: 'A tick among 300 favourites, median', measured: milliseconds(median(tick)), goal: '50 ms' },
    { what: 'All of them ticked, or none, median', measured: milliseconds(median(all)), goal: '50 ms' },
  ]
}

/** In the page. */
async function loadAll() {
  const scroller = document.querySelector('.page:not(.covered) .scroller')!
  while (!scroller.textContent!.includes('没有更多了')) {
    scroller.scrollTop = scroller.scrollHeight
    await new Promise(requestAnimationFrame)
  }
}
