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
