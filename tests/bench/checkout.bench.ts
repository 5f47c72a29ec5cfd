import { goods } from '../../sandbox/seed/catalogue'
import { buildRoute } from '../../src/shell/route'
import type { OpenPhone } from './phone'
import { median, middleOf, type Measure } from './results'

/** What is tapped between the home page and a paid order, and what is seen then. */
const road = [
  ['成交…', '加入进货单'],
  ['加入进货单', '增加…'],
  ['增加…', '1种…'],
  ['加入进货单', '已添加进货单'],
  ['进货单', '选择店铺…'],
  // The goods added last stands on top. Below it may be a shop of which an earlier round has ordered all.
  ['选择店铺…', '1家店…'],
  ['结算', '提交订单'],
  ['提交订单', '微信支付'],
  ['微信支付', '确认支付'],
  ['确认支付', '立即支付'],
  ['立即支付', '订单支付成功'],
]

/** From a goods to its paid order, and a large order that is being confirmed. */
export const measure: Measure = async ({ openPhone, tell }) => {
  const time = await middleOf(3, async () => {
    const phone = await openPhone()
    await phone.see('.goods-card')
    let sum = 0
    for (const [tapped, seen] of road) sum += await phone.tap(tapped, seen, '/api/')
    await phone.close()
    return sum
  })
  tell(`All waits of ${road.length} taps from the home page to a paid order, less the answers`, 2000, time)

  const { open, choose } = await workOfLargeOrder(openPhone)
  tell('Work until an order of 60 lines from 10 shops is seen', 150, open)
  tell('Work for the slowest tap of a choice in it', 50, choose)
}

/** How a line is sent another way. */
const steps = [
  '.shop-part [role="button"]',
  '[aria-label="配送服务"] .van-radio:last-child',
  '.van-popup:has([aria-label="配送服务"]) .van-button--primary',
]

async function workOfLargeOrder(openPhone: OpenPhone) {
  const phone = await openPhone()
  await phone.see('.goods-card')
  await phone.run(delayIdleWork)
  const openings = []
  const choices = []
  for (let round = 0; round < 3; round++) {
    openings.push((await phone.work(openOrder, largeOrder())).total)
    await phone.until(() => document.getElementsByClassName('shop-part').length === 10)
    const taps = []
    for (const step of steps) taps.push((await phone.work(on => buyer.tap(on), step)).total)
    choices.push(Math.max(...taps))
    await phone.tap('返回', '成交…')
  }
  await phone.close()
  return { open: median(openings), choose: median(choices) }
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

/** In the page, as is the next one: what it does when nothing else is to do doesn't count for what the buyer waits for. */
function delayIdleWork() {
  const { requestIdleCallback } = window
  window.requestIdleCallback = (step, options) =>
    Number(setTimeout(() => requestIdleCallback(step, options), 500))
}

async function openOrder(route: string) {
  history.replaceState(history.state, '', `#${route}`)
  dispatchEvent(new HashChangeEvent('hashchange'))
  while (!document.querySelector('.shop-part')) await buyer.painted()
  await buyer.painted()
}
