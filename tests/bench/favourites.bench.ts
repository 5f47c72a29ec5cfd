/*
 * Loads the whole list of favourites first, then times single ticks and the tick for all in edit
 * mode.
 */
import { middleOf, type Measure } from './results'

/** Three hundred favourite goods, all of them loaded. */
export const measure: Measure = async ({ openPhone, tell }) => {
  const phone = await openPhone({ at: '/#/pages/module/system/myCollection?tableIss=1' })
  await phone.see('编辑')
  await phone.run(loadAll)
  await phone.tap('编辑', '全选')
  tell('A tick among 300 favourites', 50, await middleOf(5, () => phone.tap('选择…')))
  tell('All of them ticked, or none', 50, await middleOf(5, () => phone.tap('全选')))
  await phone.close()
}

/** In the page. */
async function loadAll() {
  const scroller = document.querySelector('.page:not(.covered) .scroller')!
  while (!scroller.textContent!.includes('没有更多了')) {
    // The height grows with each batch, so it is read anew every frame until the text that marks
    // the end appears.
    scroller.scrollTop = scroller.scrollHeight
    await new Promise(requestAnimationFrame)
  }
}
