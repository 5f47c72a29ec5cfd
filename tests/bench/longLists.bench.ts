import type { Measure } from './results'

/** What is opened, the address from which its rows come, and how many of them the list draws as one part. */
const lists = [
  ['goods of a category', '/#/pages/module/classify/classList', 'forCategoryPage', 20],
  ['favourites', '/#/pages/module/system/myCollection?tableIss=1', 'getListByCondition', 4],
  ['orders', '/#/pages/module/order/order', 'getBuyerOrderInventedList', 4],
] as const

/** Lists of somebody who has used the app for years: the last rows cost no more than the first. */
export const measure: Measure = async ({ openPhone, tell }) => {
  for (const [what, at, address, perPart] of lists) {
    const phone = await openPhone({ at, script: `{ (${repeatRows})('${address}') }` })
    await phone.until(() => document.querySelector('.row-part') !== null)
    const first = await phone.run(scrollTo, 300 / perPart, 120)
    await phone.run(scrollTo, 1200 / perPart, 1e6)
    const last = await phone.run(scrollTo, 1500 / perPart, 120)
    tell(`A frame while ${what} 1,200 to 1,500 are scrolled by, and of the first 300`, 1.2 * first, last)
    await phone.close()
  }
}

/** In the page: the first rows from an address come again and again, each time with numbers of their own. */
function repeatRows(address: string) {
  const { get } = Object.getOwnPropertyDescriptor(XMLHttpRequest.prototype, 'responseText')!
  let first = ''
  let round = 1000
  Object.defineProperty(XMLHttpRequest.prototype, 'responseText', {
    get(this: XMLHttpRequest) {
      if (!this.responseURL.includes(address)) return get!.call(this)
      first ||= get!.call(this)
      round += 1
      return first
        .replace(/("(?:id|goodsId|orderInventedNo|orderId|orderNo)":"?\w+)/g, `$1${round}`)
        .replace(/"(total|pages)":\d+/g, '"$1":9999')
    },
  })
}

/** In the page: tells how many milliseconds a frame takes until so many parts are there. */
async function scrollTo(count: number, step: number) {
  const scroller = document.querySelector('.page:not(.covered) .scroller')!
  const parts = scroller.querySelector('.rows')!.children
  const start = performance.now()
  let frames = 0
  while (parts.length < count) {
    scroller.scrollTop += step
    await new Promise(requestAnimationFrame)
    frames += 1
  }
  return (performance.now() - start) / frames
}
