import type { OpenPhone } from './phone'
import { median, milliseconds, timeToSee, type Measure } from './results'

/** A purchase list of five hundred lines, all of them loaded. */
export const measure: Measure = async openPhone => {
  const goods = await timeToSee(openPhone, '.goods-tile', {})
  const phone = await openPhone({ at: '/#/pages/module/purchase/purchase_tabbar' })
  await phone.run(fillList)
  const open = await timeToOpen(openPhone)
  await phone.run(loadAll)
  const scrolling = await phone.work(() => phone.run(scrollToEnd))
  const all = await phone.tapTimes('全选')
  const tick = await phone.tapTimes('选择规格')
  const count = await phone.tapTimes('增加')
  await phone.close()
  return [
    {
      what: 'From the first goods of the home page by its tab to the purchase list, middle of 11',
      measured: milliseconds(open),
      goal: milliseconds(1.5 * goods),
    },
    {
      what: 'Longest task while its 500 lines are scrolled through',
      measured: milliseconds(scrolling.longest),
      goal: '50 ms',
    },
    { what: 'A tick in it, median', measured: milliseconds(median(tick)), goal: '50 ms' },
    { what: 'A quantity in it, median', measured: milliseconds(median(count)), goal: '50 ms' },
    { what: 'All lines ticked, or none, median', measured: milliseconds(median(all)), goal: '100 ms' },
  ]
}

/** Nothing of the list is on the phone yet, and the home page is still busy. */
async function timeToOpen(openPhone: OpenPhone) {
  const times = []
  for (let round = 0; round < 11; round++) {
    const phone = await openPhone()
    times.push(await phone.run(tapTab))
    await phone.close()
  }
  return median(times)
}

/** In the page, as are all below. */
async function tapTab() {
  const seen = async (selector: string) => {
    while (!document.querySelector(selector)) await new Promise(requestAnimationFrame)
    await new Promise(resolve => setTimeout(resolve))
  }
  await seen('.goods-tile')
  const start = performance.now()
  const tabs = document.querySelectorAll<HTMLElement>('.tab-bar button')
  ;[...tabs].find(tab => tab.textContent!.includes('进货单'))!.click()
  await seen('.sku-row')
  return performance.now() - start
}

async function fillList() {
  const body = JSON.stringify({ mobile: '13800000001' })
  await fetch('/sandbox/fillPurchaseList', {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body,
  })
}

async function loadAll() {
  const footer = () => document.querySelector<HTMLElement>('.page:not(.covered) [aria-label="全选"]')
  const isThere = () =>
    /[56]\d家店/.test(document.querySelector('.page:not(.covered) .totals')?.textContent ?? '')
  while (!footer()) await new Promise(requestAnimationFrame)
  footer()!.click()
  while (!isThere()) await new Promise(requestAnimationFrame)
}

async function scrollToEnd() {
  const scroller = document.querySelector('.page:not(.covered) .scroller')!
  while (scroller.scrollTop + scroller.clientHeight < scroller.scrollHeight - 1) {
    scroller.scrollTop += 60
    await new Promise(requestAnimationFrame)
  }
}
