/*
 * Answers what visitors can see of the second-hand market: feeds and search, the categories and
 * brands to narrow them by, and the public page of a seller. Feeds and categories start from
 * findListings, the goods of a seller's page from goodsOfSeller. Lists of goods then pass through
 * feed, which cuts out the page and turns its listings into rows.
 */
import { is } from '../../src/api/codes'
import { SellerGoodsStatus } from '../../src/api/records/secondhand'
import type { SecondhandCategoryNode } from '../../src/api/records/secondhandMarket'
import { paged, refuse, type Answers, type PageQuery } from '../answer'
import type { Buyer } from '../buyer'
import { categoryPicture } from '../pictures'
import { categoryTree } from '../secondhand/categories'
import { fansOf, followedBy } from '../secondhand/follows'
import { isOnSale, isSold, type Listing } from '../secondhand/listing'
import { goodsOfSeller } from '../secondhand/listings'
import { findPerson } from '../secondhand/people'
import { feedItem, sellerInfo } from '../secondhand/records'
import { findListings } from '../secondhand/search'
import { articles } from '../seed/articles'

/** What can be seen in the second-hand market: its feeds, its search, its sellers. */
export const answers = {
  'usedHome.goodsListMain': ({ buyer, body, query }) => feed(buyer, findListings(buyer, body), query),
  'usedHome.cityWide': ({ buyer, body, query }) => feed(buyer, findListings(buyer, body), query),
  'usedSearch.search': ({ buyer, body, query }) => feed(buyer, findListings(buyer, body), query),

  'usedHome.categoryMainRank1': ({ buyer }) => ({
    data: categoryTree(findListings(buyer, {})).map(({ id, lable: name }) => ({
      id,
      name,
      icon: categoryPicture(articles.find(({ categoryIds }) => categoryIds[0] === id)!.picture),
    })),
  }),
  'usedHome.categoryMainTree': ({ buyer, query: { cityId } }) => ({
    data: categoryTree(findListings(buyer, { cityId })),
  }),

  'usedSearch.searchOthers': ({ buyer, body }) => {
    // Brands and categories both come from the hits of the search itself, so neither offers a
    // choice without goods. Empty brands are dropped, and the first category level is skipped:
    // rankList begins with the children of its nodes.
    const found = findListings(buyer, body)
    return {
      brandList: [...new Set(found.map(({ brand }) => brand))].filter(Boolean),
      rankList: categoryTree(found).flatMap(({ children }) => (children ?? []).map(facet)),
    }
  },

  'usedShopHome.getViewShopGoodsInfo': ({ world, buyer, path: [id] }) => {
    // From here on the id of the person found is used, not the text of the path.
    const { id: sellerId } = findPerson(world, id) ?? refuse('该卖家不存在')
    return {
      data: {
        sellerId,
        followCounts: followedBy(world, sellerId).length,
        fansCounts: fansOf(world, sellerId).length,
        sellerInfoDto: sellerInfo(buyer, sellerId),
      },
    }
  },
  'usedShopHome.getShopGoodsInfoCounts': ({ world, path: [id] }) => {
    const all = goodsOfSeller(world, id)
    return {
      data: {
        goodsCounts: all.length,
        sellingCounts: all.filter(isOnSale).length,
        selledCounts: all.filter(isSold).length,
      },
    }
  },
  'usedShopHome.getShopGoodsInfoList': ({ world, buyer, body: { sellerId, goodsStatusTemp }, query }) => {
    const { onSale, sold } = SellerGoodsStatus
    // Without a status all goods of the seller pass. A status that is neither onSale nor sold lets
    // nothing through.
    const isWanted = (listing: Listing) =>
      !goodsStatusTemp ||
      (is(goodsStatusTemp, onSale) && isOnSale(listing)) ||
      (is(goodsStatusTemp, sold) && isSold(listing))
    return feed(buyer, goodsOfSeller(world, sellerId).filter(isWanted), query)
  },
} satisfies Answers

function feed({ world }: Buyer, found: Listing[], query: PageQuery) {
  // The page is cut before the rows are built, so feedItem runs only for listings that are sent,
  // while the other fields of the page still describe all that was found.
  const page = paged(found, query)
  return { ...page, rows: page.rows.map(listing => feedItem(world, listing)) }
}

/**
 * Keeps two levels and leaves out anything deeper. A node without children gets an empty list.
 */
const facet = ({ id, lable, children }: SecondhandCategoryNode) => ({
  goodsCategoryId: id,
  goodsCategoryName: lable,
  children: (children ?? []).map(child => ({ goodsCategoryId: child.id, goodsCategoryName: child.lable })),
})
