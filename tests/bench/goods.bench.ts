import { middleOf, type Measure } from './results'

/** From a card of the home page to the goods page, a new goods each time. */
export const measure: Measure = async ({ openPhone, tell }) => {
  const phone = await openPhone()
  await phone.until(() => document.querySelectorAll('.goods-card').length > 5)
  const time = await middleOf(7, async index => {
    const time = await phone.run(openGoods, index)
    await phone.tap('返回', '五金工具')
    return time
  })
  tell('From a tap on a card to picture, name and price, less the answers', 150, time)
  await phone.close()
}

/** In the page: from the tap until everything is painted, less the time of both answers. */
async function openGoods(index: number) {
  const card = document.querySelectorAll<HTMLElement>('.goods-card')[index]
  card.scrollIntoView()
  await new Promise(resolve => setTimeout(resolve, 500))

  const start = performance.now()
  card.click()
  // The slides beside it are pictures, too.
  const isInMiddle = (element: Element) => {
    const { left, right } = element.getBoundingClientRect()
    return left < innerWidth / 2 && right > innerWidth / 2
  }
  const picture = () =>
    [...document.querySelectorAll<HTMLImageElement>('.goods-and-detail img')].find(isInMiddle)
  while (!picture()?.complete || !document.querySelector('.goods-and-detail h1')) await buyer.painted()
  await buyer.painted()
  const time = performance.now() - start
  // A tap so soon after another one wouldn't be taken on the new page.
  await new Promise(resolve => setTimeout(resolve, 350))
  return time - buyer.waited('/goods/detail', start) - buyer.waited(picture()!.currentSrc, start)
}
