/*
 * Answers requests about single second-hand listings: looking at one, keeping it or dropping it,
 * and the work a seller does on his own. What a visitor opens or keeps is looked up through
 * listed, which refuses when nothing is found, while changes by a seller go through the publishing
 * functions. The seller's list and its counts start from the same listings and the same title
 * filter.
 */
import dayjs from 'dayjs'
import { is } from '../../src/api/codes'
import type { SecondhandReleaseGoods } from '../../src/api/records/listing'
import { ListingStatus } from '../../src/api/records/secondhand'
import { paged, refuse, type Answers } from '../answer'
import type { Buyer } from '../buyer'
import { plain } from '../search/words'
import { goodsDetail } from '../secondhand/goodsRecords'
import { addSeenGoods, keepGoods, keptGoods } from '../secondhand/keptGoods'
import { coverOf, isOnSale, type Listing } from '../secondhand/listing'
import { allListings, findVisible, listings } from '../secondhand/listings'
import { changePrice, ownListing, takeOffSale } from '../secondhand/publishing'

/** A goods of the second-hand market: to look at, to keep, and for its seller to look after. */
export const answers = {
  // A seller looking at his own goods neither raises the view count nor enters it among what he
  // has seen. The count goes up before the record is built from the listing.
  getGoodsDetail: ({ buyer, path: [id] }) => {
    const listing = listed(buyer, id)
    if (listing.sellerId !== buyer.id) {
      listing.totalBrowse += 1
      addSeenGoods(buyer, listing.goodsId)
    }
    return { data: goodsDetail(buyer, listing) }
  },

  'usedMine.insertGoodsFavoriteBrowse': ({ buyer, path: [id] }) => {
    const listing = listed(buyer, id)
    if (!isOnSale(listing)) refuse('宝贝已失效')
    keepGoods(buyer, listing)
    return {}
  },
  'usedMine.cancelBuyerFavorite': ({ buyer, path: [id] }) => {
    // The entry is deleted without looking up the listing, so goods that can no longer be opened
    // can still be dropped. The keys are numbers, hence the conversion of the path text.
    if (!keptGoods(buyer).delete(Number(id))) refuse('尚未收藏该宝贝')
    return {}
  },

  'releaseList.getSecGoodsInfoList': ({ buyer, body, query }) =>
    paged(
      listingsOf(buyer)
        .filter(({ status }) => is(body.goodsStatus, status))
        .filter(({ goodsId }) => !body.goodsId || Number(body.goodsId) === goodsId)
        .filter(isCalled(body.goodsTitle))
        .map(listedGoods),
      query,
    ),
  'releaseList.getGoodsInfoCounts': ({ buyer, body }) => {
    // Only the title narrows these counts. Status and goodsId play no part, unlike in the list
    // above.
    const found = listingsOf(buyer).filter(isCalled(body.goodsTitle))
    const count = (wanted: ListingStatus) => found.filter(({ status }) => status === wanted).length
    return {
      data: {
        salsingGoodsCounts: count(ListingStatus.onSale),
        draftGoodsCounts: count(ListingStatus.draft),
      },
    }
  },

  'releaseList.goodsOffShelf': ({ buyer, path: [id] }) => {
    takeOffSale(buyer, id)
    return {}
  },
  'releaseList.delGoods': ({ world, buyer, path: [id] }) => {
    const { goodsId } = ownListing(buyer, id)
    listings(world).delete(goodsId)
    return {}
  },
  'releaseList.changeGoodsAmount': ({ buyer, body: { goodsId, salePrice } }) => {
    changePrice(buyer, goodsId, salePrice)
    return {}
  },
} satisfies Answers

const listed = (buyer: Buyer, goodsId: unknown) =>
  findVisible(buyer, goodsId) ?? refuse('宝贝不存在或已被删除')

/** Those of a seller, also what is sold: he may have more of it. */
const listingsOf = ({ world, id }: Buyer) => allListings(world).filter(({ sellerId }) => sellerId === id)

/**
 * Both sides pass through plain, so they are compared in the same form. Missing words count as
 * empty ones.
 */
const isCalled =
  (words?: string | null) =>
  ({ title }: Listing) =>
    plain(title).includes(plain(words ?? ''))

/**
 * An empty title, a missing cover and a price of 0 go out as null, but totalBrowse stays 0.
 */
const listedGoods = (listing: Listing): SecondhandReleaseGoods => ({
  goodsId: listing.goodsId,
  goodsStatus: listing.status,
  goodsTitle: listing.title || null,
  goodsImageUrl: coverOf(listing) || null,
  goodsSpu: listing.goodsSpu,
  salePrice: listing.salePrice || null,
  totalBrowse: listing.totalBrowse,
  updateGoodTime: dayjs(listing.changedAt).format('YYYY-MM-DD HH:mm'),
  offShelfReason: listing.offShelfReason,
})
