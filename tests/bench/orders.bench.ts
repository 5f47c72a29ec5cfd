import { middleOf, type Measure } from './results'

/** An order list of more than two hundred big orders, all of them loaded. */
export const measure: Measure = async ({ openPhone, sandbox, tell }) => {
  const { until, see, tap, work, close } = await openPhone({
    at: '/#/pages/module/order/order?index=1',
  })
  await see('全选')
  await sandbox.reopenOrders({ mobile: '13800000001' })
  await tap('.tick-bar [role="checkbox"]')
  await until(() => document.querySelectorAll('.rows > *').length > 10)

  const workFor = (selector: string) =>
    middleOf(5, async index => (await work(tapOne, selector, index)).total)
  tell('Work for a tick in a list of 200 orders', 50, await workFor('.order-item > footer [role="checkbox"]'))
  tell('Work for a fold in it', 50, await workFor('.fold'))
  await close()
}

/** In the page. */
async function tapOne(selector: string, index: number) {
  // Those far from the screen aren't there.
  const found = document.querySelectorAll<HTMLElement>(selector)
  found[index % found.length].click()
  await buyer.painted()
}
