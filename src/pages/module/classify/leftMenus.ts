import type { GoodsCategoryItem } from '@/api/records/category'

/** An entry of the categories tab's menu: the tree of the buyer's local warehouse, or a first-rank category. */
export interface ClassifyMenuEntry extends GoodsCategoryItem {
  $classify: 'local' | 'goods'
}

/** Where the advert above an entry's categories is placed. */
export const bannerPlaces = { local: 'local_banner', goods: 'goods_classify_banner' }

/** The menu, the local warehouse first unless it has nothing to offer. */
export const leftMenus = (
  local: GoodsCategoryItem | null = null,
  categories: GoodsCategoryItem[] = [],
): ClassifyMenuEntry[] => [
  ...(local?.children?.length ? [{ ...local, $classify: 'local' as const }] : []),
  ...categories.map(category => ({ ...category, $classify: 'goods' as const })),
]

/** The section whose heading is the first in a band around the top of the list. Between two of them there is none. */
export function sectionAt(headings: number[], listTop: number, band = 50) {
  const index = headings.findIndex(top => Math.abs(top - listTop) < band)
  return index < 0 ? undefined : index
}
