import { median, milliseconds, type Measure } from './results'

/** Opens the sheet of a goods with sixty specifications, and takes one of them. */
export const measure: Measure = async openPhone => {
  const phone = await openPhone({ at: '/#/pages/example/index' })
  await phone.see('六十种规格')
  const openings = []
  const taps = []
  for (let round = 0; round < 11; round++) {
    openings.push((await phone.work(() => phone.run(openSheet))).total)
    await phone.see('M12*100')
    taps.push((await phone.work(() => phone.run(takeOne))).total)
    await phone.run(() => document.querySelector<HTMLElement>('.corner-cross')!.click())
    await phone.until(() => !document.querySelector('.sku-row'))
  }
  await phone.close()
  return [
    {
      what: 'Work until the sheet of 60 specifications is seen, median',
      measured: milliseconds(median(openings)),
      goal: '100 ms',
    },
    { what: 'Work after a tap in it, median', measured: milliseconds(median(taps)), goal: '50 ms' },
  ]
}

/** In the page. */
async function openSheet() {
  const nextFrame = () => new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))
  const cells = [...document.querySelectorAll<HTMLElement>('.sheet-samples .van-cell')]
  cells.find(cell => cell.textContent.trim() === '六十种规格')!.click()
  while (!document.querySelector('.sku-row')) await nextFrame()
  await nextFrame()
}

/** In the page. */
async function takeOne() {
  document.querySelector<HTMLElement>('[aria-label="增加M4*16"]')!.click()
  await new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))
}
