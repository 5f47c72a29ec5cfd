import { median, milliseconds, type Measure } from './results'

/** An order list of more than two hundred big orders, all of them loaded. */
export const measure: Measure = async openPhone => {
  const { run, until, see, work, close } = await openPhone({ at: '/#/pages/module/order/order?index=1' })
  await see('全选')
  await run(listAll)
  await until(() => document.querySelectorAll('.order-item').length > 200)

  async function measureTaps(selector: string) {
    const times = []
    for (let index = 0; index < 11; index++)
      times.push((await work(() => run(tapAndWait, selector, index))).total)
    return milliseconds(median(times))
  }
  const rows = [
    {
      what: 'Own work for a tick in a list of 200 orders, median',
      measured: await measureTaps('.order-item > footer > [role="checkbox"]'),
      goal: '50 ms',
    },
    { what: 'Own work for a fold in it, median', measured: await measureTaps('.fold'), goal: '50 ms' },
  ]
  await close()
  return rows
}

/** In the page, as is the next one. */
async function listAll() {
  await fetch('/sandbox/reopenOrders', {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ mobile: '13800000001' }),
  })
  document.querySelector<HTMLElement>('.tick-bar [role="checkbox"]')!.click()
}

async function tapAndWait(selector: string, index: number) {
  document.querySelectorAll<HTMLElement>(selector)[index].click()
  await new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))
}
