import { isVideo } from '../../src/api/codes'
import { ListingStatus } from '../../src/api/records/secondhand'
import { isOnSale, isSold, type Listing } from './listing'
import { seededListings } from './seededListings'

const seeded = seededListings(0)
const find = (isIt: (listing: Listing) => unknown) => seeded.find(isIt)!

/** Listings of the seed for tests and for the tour. The first buyer is the one who looks at them. */
export const usedExamples = {
  /** Has a video and pictures, and a price that was higher. */
  ofOther: find(
    listing =>
      listing.sellerId > 7000 && isOnSale(listing) && listing.media.length > 2 && listing.oriSalePrice,
  ),
  withVideo: find(
    listing =>
      listing.sellerId > 7000 && isOnSale(listing) && listing.media.length > 2 && isVideo(listing.media[0]),
  ),
  /** Who orders it takes the last piece. */
  last: find(listing => listing.sellerId > 7000 && isOnSale(listing) && listing.stock === 1),
  several: find(listing => listing.sellerId > 7000 && isOnSale(listing) && listing.stock > 2),
  own: find(listing => listing.sellerId === 1001 && isOnSale(listing)),
  sold: find(listing => listing.sellerId > 7000 && isSold(listing)),
  offShelf: find(listing => listing.sellerId > 7000 && listing.status === ListingStatus.offShelf),
}
