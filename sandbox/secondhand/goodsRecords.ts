/*
 * Turns a stored listing into the records that the app reads: a row among the favourites, a row
 * among the goods looked at, and the full page. The row of the favourites is the base that the
 * other two spread and then extend or override. Nothing is stored here: people, sales and the
 * seller's other goods are looked up in the world at each call, so a record shows the state of
 * that moment.
 */
import {
  BrowsedStatus,
  GoodsTempStatus,
  GoodsTempSubStatus,
  ListingStatus,
  type SecondhandGoodsItem,
} from '../../src/api/records/secondhand'
import type { SecondhandGoodsDetail } from '../../src/api/records/secondhandDetail'
import type { Buyer } from '../buyer'
import type { World } from '../world'
import { coverOf, isOnSale, isSold, type Listing } from './listing'
import { goodsOfSeller } from './listings'
import { salesOf } from './orders'
import { findPerson } from './people'
import { ageOf, sellerInfo } from './records'

/** Whether a listing can still be had, and why not. One that has been deleted gives no reason. */
export function availabilityOf(listing?: Listing) {
  // Being sold is worked out from the counts, as a sold listing keeps the status onSale. With
  // stock 0 and unpaid 2 it still counts as on sale; once both are 0 it is invalid with the reason
  // sold.
  if (listing && isOnSale(listing)) return { goodsTempStatus: GoodsTempStatus.onSale }
  const { sold, offShelf } = GoodsTempSubStatus
  return {
    goodsTempStatus: GoodsTempStatus.invalid,
    ...(listing && { goodsTempSubStatus: isSold(listing) ? sold : offShelf }),
  }
}

/** A listing among the favourites. */
export function goodsItem(world: World, listing: Listing): SecondhandGoodsItem {
  const { goodsId, title, salePrice, sellerId, goodsSpu } = listing
  const seller = findPerson(world, sellerId)
  return {
    goodsId,
    goodsTitle: title,
    goodsImageUrl: coverOf(listing),
    salePrice,
    goodsSpu,
    sellerName: seller?.name,
    sellerAvatarUrl: seller?.avatar,
    ...availabilityOf(listing),
  }
}

/** Among what a buyer has looked at a listing's states have codes of their own. */
export const seenItem = (world: World, listing: Listing): SecondhandGoodsItem => ({
  ...goodsItem(world, listing),
  goodsTempStatus: isSold(listing)
    ? BrowsedStatus.sold
    : listing.status === ListingStatus.onSale
      ? BrowsedStatus.onSale
      : BrowsedStatus.offShelf,
})

/** All that a listing's own page shows. */
export function goodsDetail(buyer: Buyer, listing: Listing): SecondhandGoodsDetail {
  const { world } = buyer
  const { goodsId, sellerId, brand, finenessId, produceArea, quality, weight, stock, saleUnit } = listing
  // These are the seller's goods on sale or sold, without drafts and those off the shelf. The
  // count includes the listing itself if it is among them, while the shop's list leaves it out.
  // That is decided by reference, so a copy of the listing would show up beside itself.
  const all = goodsOfSeller(world, sellerId)
  return {
    ...goodsItem(world, listing),
    ...availabilityOf(listing),
    sellerId,
    goodsImageList: listing.media,
    oriSalePrice: listing.oriSalePrice,
    freightPaymentWay: listing.freightPaymentWay,
    sendGoodsWay: listing.sendGoodsWay,
    freightPaymentPrice: listing.freightPaymentPrice,
    totalBrowse: listing.totalBrowse,
    finenessId,
    goodsInfoDetailSellerInfoDto: {
      salesCounts: salesOf(world, sellerId),
      goodsCounts: all.length,
      shopGoodsDetailList: all
        .filter(other => other !== listing)
        .slice(0, 10)
        .map(other => ({
          goodsId: other.goodsId,
          goodsImageUrl: coverOf(other),
          salePrice: other.salePrice,
          saleGoods: isSold(other),
        })),
      sellerInfoDto: sellerInfo(buyer, sellerId, goodsId),
    },
    goodsInfoIntroduceDetailDto: {
      brand: brand || null,
      finenessId,
      produceArea: produceArea || null,
      quality: quality || null,
      produceTime: listing.produceTime,
      weight: weight || null,
      producedTime: ageOf(listing, world),
      stock,
      saleUnit,
    },
  }
}
