import { ListingStatus } from '../../src/api/records/secondhand'
import type { Buyer } from '../buyer'
import { now } from '../clock'
import { worldState, type World } from '../world'
import { isOnSale, isSold } from './listing'
import { seededListings } from './seededListings'

/** All listings by id, the latest first. Deleted ones are gone. */
export const listings = worldState(
  'usedListings',
  world => new Map(seededListings(now(world)).map(listing => [listing.goodsId, listing])),
)

export const findListing = (world: World, goodsId: unknown) => listings(world).get(Number(goodsId))

/** One that a buyer may look at: a draft is its seller's own. */
export function findVisible({ world, id }: Buyer, goodsId: unknown) {
  const listing = findListing(world, goodsId)
  return listing?.status === ListingStatus.draft && listing.sellerId !== id ? undefined : listing
}

export const allListings = (world: World) => [...listings(world).values()]

/** What everybody can see of a seller's goods. */
export const goodsOfSeller = (world: World, sellerId: unknown) =>
  allListings(world).filter(
    listing => listing.sellerId === Number(sellerId) && (isOnSale(listing) || isSold(listing)),
  )
