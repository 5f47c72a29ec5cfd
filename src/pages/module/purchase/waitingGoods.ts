import { storage, type Page } from '@/shell'

/** The number of a goods that the list is to show as soon as it is loaded. */
export const waitingGoods = {
  get: () => storage.get<string>('spuCode'),
  set: (spuCode?: string) => storage.set('spuCode', spuCode || undefined),
}

/** So many pixels below the top of the screen it stands then. */
const distance = 300

/** Whoever takes a code for a number loses the zeros that it begins with. */
const bare = (spuCode: string) => spuCode.replace(/^0+(?=\d+$)/, '')

/** What stands for a goods: its row, or its shop while that isn't drawn. */
function findGoods(within: Element, spuCode: string): Element | undefined {
  const found = [...within.querySelectorAll<HTMLElement>('[data-goods]')].find(({ dataset }) =>
    dataset.goods!.split(' ').some(code => bare(code) === bare(spuCode)),
  )
  return found && (findGoods(found, spuCode) ?? found)
}

export async function scrollToGoods({ scroller }: Page, spuCode: string) {
  // What comes near the screen is drawn only then, and moves what stands below.
  for (let frame = 0, still = 0; frame < 30 && still < 4; frame++, still++) {
    const row = findGoods(scroller!, spuCode)
    if (!row) return
    const before = scroller!.scrollTop
    scroller!.scrollTop += row.getBoundingClientRect().top - distance
    if (scroller!.scrollTop !== before) still = 0
    await new Promise(requestAnimationFrame)
  }
}
