/*
 * Measures a purchase list in two parts. Five phones, one after the other, open it from a home
 * page that is still starting, and the time is held against how soon the first goods showed on the
 * same phones. Another phone then loads the whole list once, and scrolling, ticks and quantities
 * are timed on it in turn.
 */
import { markWhenSeen, median, middleOf, readMark, type Measure } from './results'

/** A purchase list of five hundred lines, all of them loaded. */
export const measure: Measure = async ({ openPhone, sandbox, tell }) => {
  await sandbox.fillPurchaseList({ mobile: '13800000001' })
  const goods: number[] = []
  const open = await middleOf(5, async () => {
    // Nothing of the list is on the phone yet, and the home page is still busy.
    const phone = await openPhone({ script: markWhenSeen('.goods-tile') })
    const time = await phone.run(openList)
    goods.push(await phone.run(readMark))
    await phone.close()
    return time
  })
  // With first goods after a median of 800 ms, the list may take 1200 ms.
  tell('From the first goods of the home page by its tab to the purchase list', 1.5 * median(goods), open)

  const phone = await openPhone({ at: '/#/pages/module/purchase/purchase_tabbar' })
  await phone.run(loadAll)
  const { longest } = await phone.work(scrollToEnd)
  tell('Longest task while its 500 lines are scrolled through', 50, longest)
  tell('A tick in it', 50, await middleOf(5, () => phone.tap('选择规格…')))
  tell('A quantity in it', 50, await middleOf(5, () => phone.tap('增加…')))
  tell('All lines ticked, or none', 100, await middleOf(5, () => phone.tap('全选')))
  await phone.close()
}

/** In the page, as are all below. */
async function openList() {
  while (!document.querySelector('.goods-tile')) await buyer.painted()
  return buyer.tap('进货单', '.sku-row')
}

async function loadAll() {
  const footer = () => document.querySelector<HTMLElement>('.page:not(.covered) [aria-label="全选"]')
  // Totals of 50 to 69 shops, such as 52家店, are the sign that the whole list is counted.
  const isThere = () =>
    /[56]\d家店/.test(document.querySelector('.page:not(.covered) .totals')?.textContent ?? '')
  while (!footer()) await new Promise(requestAnimationFrame)
  footer()!.click()
  while (!isThere()) await new Promise(requestAnimationFrame)
}

async function scrollToEnd() {
  const scroller = document.querySelector('.page:not(.covered) .scroller')!
  // A scroll position can stop a fraction short of the end, and without the 1 the loop might never
  // finish.
  while (scroller.scrollTop + scroller.clientHeight < scroller.scrollHeight - 1) {
    scroller.scrollTop += 120
    await new Promise(requestAnimationFrame)
  }
}
