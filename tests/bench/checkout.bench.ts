import { goods } from '../../sandbox/seed/catalogue'
import { buildRoute } from '../../src/shell/route'
import type { OpenPhone } from './phone'
import { median, milliseconds, type Measure } from './results'

/** What is tapped between the home page and a paid order, what is seen then, and whether the first of several is meant. */
const road: [tapped: string, seen: string, first?: boolean][] = [
  ['成交', '加入进货单'],
  ['加入进货单', '增加'],
  ['增加', '1种'],
  ['加入进货单', '已添加进货单'],
  ['进货单', '选择店铺'],
  // The goods added last stands on top. Below it may be a shop of which an earlier round has ordered all.
  ['选择店铺', '1家店', true],
  ['结算', '提交订单'],
  ['提交订单', '微信支付'],
  ['微信支付', '确认支付'],
  ['确认支付', '立即支付'],
  ['立即支付', '订单支付成功'],
]

/** From a goods to its paid order, and a large order that is being confirmed. */
export const measure: Measure = async openPhone => {
  const waits = []
  for (let round = 0; round < 3; round++) waits.push(await waitOnRoad(openPhone))
  const answers = median(waits.map(wait => wait.answers))
  const { openings, choices } = await workOfLargeOrder(openPhone)
  return [
    {
      what: `All waits between ${road.length} taps from the home page to a paid order, middle of three`,
      measured: milliseconds(median(waits.map(wait => wait.time))),
      goal: `2000 ms, and ${milliseconds(answers)} for the answers`,
    },
    {
      what: 'Work until an order of 60 lines from 10 shops is seen, median',
      measured: milliseconds(median(openings)),
      goal: '150 ms',
    },
    {
      what: 'Work for the slowest tap of a choice in it, median',
      measured: milliseconds(median(choices)),
      goal: '50 ms',
    },
  ]
}

/** Nobody is quicker. A tap that is counts as a second one. */
const pause = () => new Promise(resolve => setTimeout(resolve, 500))

async function waitOnRoad(openPhone: OpenPhone) {
  const phone = await openPhone()
  await phone.until(() => document.getElementsByClassName('goods-card').length > 0)
  const all = { time: 0, answers: 0 }
  for (const [tapped, seen, first = false] of road) {
    const { time, answers } = await phone.run(tapAndWait, tapped, seen, first)
    all.time += time
    all.answers += answers
    await pause()
  }
  await phone.close()
  return all
}

/** How a line is sent another way. */
const steps = [
  '.shop-part [role="button"]',
  '[aria-label="配送服务"] .van-radio:last-child',
  '.van-popup:has([aria-label="配送服务"]) .van-button--primary',
]

async function workOfLargeOrder(openPhone: OpenPhone) {
  const phone = await openPhone()
  await phone.until(() => document.getElementsByClassName('goods-card').length > 0)
  await phone.run(delayIdleWork)
  const openings = []
  const choices = []
  for (let round = 0; round < 7; round++) {
    openings.push((await phone.work(() => phone.run(openAndWait, largeOrder()))).total)
    await phone.until(() => document.getElementsByClassName('shop-part').length === 10)
    const taps = []
    for (const tapped of steps) taps.push((await phone.work(() => phone.run(tapAndPaint, tapped))).total)
    choices.push(Math.max(...taps))
    await pause()
    await phone.run(tapAndWait, '返回', '成交', false)
  }
  await phone.close()
  return { openings, choices }
}

/** The confirmation of sixty lines from ten shops. */
function largeOrder() {
  const shops = [...new Set(goods.map(({ shop }) => shop))]
  const sixOf = shops.map(shop =>
    goods.filter(item => item.shop === shop && item.skus[0].stock > 100).slice(0, 6),
  )
  const wanted = sixOf.filter(({ length }) => length === 6).slice(0, 10)
  const data = wanted.flat().map(({ goodsId, skus: [{ goodsSkuId, startWholesale }] }) => ({
    goodsId,
    goodsSkuId,
    goodsCount: startWholesale,
  }))
  return buildRoute('/pages/module/order/confirm', { data })
}

/** In the page, as are all below: what it does when nothing else is to do doesn't count for what the buyer waits for. */
function delayIdleWork() {
  const { requestIdleCallback } = window
  window.requestIdleCallback = (step, options) =>
    Number(setTimeout(() => requestIdleCallback(step, options), 500))
}

async function openAndWait(route: string) {
  const painted = () => new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))
  history.replaceState(history.state, '', `#${route}`)
  dispatchEvent(new HashChangeEvent('hashchange'))
  while (!document.querySelector('.shop-part')) await painted()
  await painted()
}

async function tapAndPaint(selector: string) {
  document.querySelector<HTMLElement>(`.page:not(.covered) ${selector}`)!.click()
  await new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))
}

/** Taps what lies on top of all that begins with a text, or the first of it, and waits until another text has been painted. */
async function tapAndWait(tapped: string, seen: string, first: boolean) {
  const painted = () => new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))
  function find(text: string, first = false) {
    const all = document.evaluate(
      `//*[text()[starts-with(normalize-space(), "${text}")] or starts-with(@aria-label, "${text}")]`,
      document,
      null,
      XPathResult.ORDERED_NODE_SNAPSHOT_TYPE,
    )
    const elements = Array.from(
      { length: all.snapshotLength },
      (_, index) => all.snapshotItem(index) as HTMLElement,
    )
    const shown = (element: HTMLElement) => !element.closest('.covered') && element.checkVisibility()
    return first ? elements.find(shown) : elements.reverse().find(shown)
  }

  const target = find(tapped, first)
  if (!target) throw new Error(`"${tapped}" can't be tapped.`)
  const { left: clientX, top: clientY } = target.getBoundingClientRect()
  const start = performance.now()
  target.dispatchEvent(new MouseEvent('click', { bubbles: true, clientX, clientY }))
  do {
    await painted()
    if (performance.now() - start > 60_000) throw new Error(`"${tapped}" doesn't lead to "${seen}".`)
  } while (!find(seen))
  const time = performance.now() - start

  // Calls run side by side, so their spans are joined before they are added up.
  let end = start
  let answers = 0
  for (const { name, startTime, duration } of performance.getEntriesByType('resource')) {
    if (!name.includes('/api/') || startTime < start) continue
    answers += Math.max(0, startTime + duration - Math.max(startTime, end))
    end = Math.max(end, startTime + duration)
  }
  return { time, answers }
}
