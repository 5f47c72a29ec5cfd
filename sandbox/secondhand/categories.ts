/*
 * Cuts the catalogue's category tree down to the branches that the given listings use.
 */
import type { SecondhandCategoryNode } from '../../src/api/records/secondhandMarket'
import { categories } from '../seed/catalogue'
import type { Category } from '../seed/category'
import type { Listing } from './listing'

/** The categories in which these listings lie, from the first rank on. */
export function categoryTree(listings: Listing[]): SecondhandCategoryNode[] {
  const used = new Set(listings.flatMap(({ categoryIds }) => categoryIds))
  // A category that no listing names is dropped with all below it, so listings must carry the ids
  // of the higher ranks too. Null children count as none.
  const nodes = (among: Category[], parentId: number): SecondhandCategoryNode[] =>
    among
      .filter(({ goodsCategoryId }) => used.has(goodsCategoryId))
      .map(({ goodsCategoryId: id, goodsCategoryName: lable, goodsCategoryIcon: icon, children = [] }) => ({
        id,
        parentId,
        lable,
        icon,
        children: nodes(children ?? [], id),
      }))
  return nodes(categories, 0)
}
