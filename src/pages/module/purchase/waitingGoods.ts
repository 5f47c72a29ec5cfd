import { storage, type Page } from '@/shell'

/** The number of a goods that the list is to show as soon as it is loaded. */
export const waitingGoods = {
  get: () => storage.get<string>('spuCode'),
  set: (spuCode?: string) => storage.set('spuCode', spuCode || undefined),
}

/** So many pixels below the top of the screen it stands then. */
const distance = 300

export function scrollToGoods({ scroller }: Page, spuCode: string) {
  const rows = scroller?.querySelectorAll<HTMLElement>('[data-goods]') ?? []
  const row = [...rows].find(({ dataset }) => dataset.goods === spuCode)
  if (row) scroller!.scrollTop += row.getBoundingClientRect().top - distance
}
