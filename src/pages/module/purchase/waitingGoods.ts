import { storage, type Page } from '@/shell'

/** The number of a goods that the list is to show as soon as it is loaded. */
export const waitingGoods = {
  get: () => storage.get<string>('spuCode'),
  set: (spuCode?: string) => storage.set('spuCode', spuCode || undefined),
}

/** So many pixels below the top of the screen it stands then. */
const distance = 300

/**
 * Its number may have lost its leading zeros. What comes near the screen is drawn, and pushes the rest on: so it takes
 * more than one step.
 */
export async function scrollToGoods({ scroller }: Page, spuCode: string) {
  const rows = scroller?.querySelectorAll<HTMLElement>('[data-goods]') ?? []
  const row = [...rows].find(({ dataset }) => Number(dataset.goods) === Number(spuCode))
  for (let step = 0; row && step < 10; step++) {
    scroller!.scrollTop += row.getBoundingClientRect().top - distance
    await new Promise(requestAnimationFrame)
  }
}
