/*
 * Narrows the category tree to what a list of goods uses, keeping the tree's order rather than
 * that of the goods. The two helpers flatten the result into one rank each.
 */
import type { RankedCategory } from '../../src/api/records/category'
import { categories, type Goods } from '../seed/catalogue'
import type { Category } from '../seed/category'

/** The categories of the first and the second rank that goods of a list lie in. */
export function rankedCategories(list: Goods[]) {
  // The set holds ids of both ranks, so one test serves parents and children alike, and duplicates
  // among the goods vanish.
  const known = new Set(list.flatMap(({ categoryIds }) => categoryIds))
  const isKnown = ({ goodsCategoryId }: Category) => known.has(goodsCategoryId)
  return categories.filter(isKnown).map(({ goodsCategoryId, goodsCategoryName, children }) => ({
    rank1Id: goodsCategoryId,
    rank1Name: goodsCategoryName,
    children: children
      .filter(isKnown)
      .map(second => ({ rank2Id: second.goodsCategoryId, rank2Name: second.goodsCategoryName })),
  })) satisfies RankedCategory[]
}

export const firstRankOf = (list: Goods[]) =>
  rankedCategories(list).map(({ rank1Id: id, rank1Name: name }) => ({ id, name }))

export const secondRankOf = (list: Goods[]) => rankedCategories(list).flatMap(({ children }) => children)
