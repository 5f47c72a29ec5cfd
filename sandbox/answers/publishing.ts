/*
 * Answers the calls with which a seller chooses a category, opens a listing of his own for
 * editing, and publishes it or keeps it as a draft. The category answers come from the catalogue's
 * tree, and `pathOf` turns the id of a third-level category into its whole path. Checking and
 * storing are left to the publishing functions.
 */
import type { SecondhandCategoryPath } from '../../src/api/records/listing'
import { ListingStatus } from '../../src/api/records/secondhand'
import { paged, type Answers } from '../answer'
import { plain } from '../search/words'
import { allListings } from '../secondhand/listings'
import { editedListing, offerGoods, ownListing, saveListing } from '../secondhand/publishing'
import { allCategories, categories, findCategory } from '../seed/catalogue'
import type { Category } from '../seed/category'

/** What somebody needs to offer a goods in the second-hand market. */
export const answers = {
  'release.secondhandGoodsCategory': ({ query }) => {
    // A missing id becomes NaN and an empty one 0, so both list the top categories. An unknown id
    // gives an empty page.
    const parent = Number(query.categoryId)
    return paged<Category>(parent ? (findCategory(parent)?.children ?? []) : categories, query)
  },
  'release.goodsCategorySearch': ({ query: { categoryName = '' } }) => ({
    data: allCategories
      .filter(
        ({ goodsCategoryName, children }) =>
          !children?.length && plain(goodsCategoryName).includes(plain(categoryName)),
      )
      .map(({ goodsCategoryId }) => pathOf(goodsCategoryId)),
  }),
  'release.listHistoryGoodsCategory': ({ world, buyer }) => {
    // A listing without a first category is skipped, since `pathOf` can't work without an id it
    // finds.
    const used = allListings(world)
      .filter(({ sellerId, categoryIds: [first] }) => sellerId === buyer.id && first)
      .map(({ categoryIds }) => categoryIds[2])
    // Repeated ids go before the cut, so 7, 7, 9 count as two of the ten.
    return { data: [...new Set(used)].slice(0, 10).map(pathOf) }
  },

  'releaseList.getViewEditGoodsInfoDetail': ({ buyer, path: [id] }) => ({
    data: editedListing(ownListing(buyer, id)),
  }),
  'release.createRelease': ({ buyer, body }) => {
    offerGoods(buyer, body)
    return {}
  },
  'release.createGraft': ({ buyer, body }) => {
    saveListing(buyer, body, ListingStatus.draft)
    return {}
  },
} satisfies Answers

/**
 * Needs a third-level id. From any higher level the climb runs out of parents, and reading the
 * missing one's id throws.
 */
function pathOf(id: number): SecondhandCategoryPath {
  const parentOf = (child: number) =>
    allCategories.find(({ children }) => children?.some(({ goodsCategoryId }) => goodsCategoryId === child))!
  const third = findCategory(id)!
  const second = parentOf(id)
  const first = parentOf(second.goodsCategoryId)
  return {
    goodsCategoryRank1Id: first.goodsCategoryId,
    goodsCategoryRank1Name: first.goodsCategoryName,
    goodsCategoryRank2Id: second.goodsCategoryId,
    goodsCategoryRank2Name: second.goodsCategoryName,
    goodsCategoryId: third.goodsCategoryId,
    goodsCategoryRank3Name: third.goodsCategoryName,
  }
}
