import type { UploadedAnnex } from '../../src/api/records/annex'
import type { SendGoodsWay } from '../../src/api/records/order'
import { ListingStatus, type Fineness, type FreightPaymentWay } from '../../src/api/records/secondhand'
import { now } from '../clock'
import { worldState, type World } from '../world'
import type { Place } from './places'
import { seededListings } from './seededListings'

/** A used goods that somebody offers, or has offered. What hasn't been filled in is empty. */
export interface Listing {
  goodsId: number
  sellerId: number
  status: ListingStatus
  /** Title and description in one. */
  title: string
  /** A video comes before the pictures. */
  media: Pick<UploadedAnnex, 'id' | 'annexType' | 'accessUrl' | 'url'>[]
  categoryIds: [number, number, number]
  finenessId: Fineness
  /** Where it is sent from. */
  place: Place
  brand: string
  produceArea: string
  quality: string
  /** A date. */
  produceTime: string
  weight: string
  saleUnit: string
  stock: number
  salePrice: number
  oriSalePrice: number | null
  /** When its price was last cut, and from how much. */
  cut?: { from: number; time: number }
  sendGoodsWay: SendGoodsWay
  freightPaymentWay: FreightPaymentWay
  freightPaymentPrice: number | null
  goodsSpu: string
  totalBrowse: number
  listedAt: number
  changedAt: number
  /** Why the market has taken it off sale. */
  offShelfReason?: string
}

/** All of them by id, the latest first. Deleted ones are gone. */
export const listings = worldState(
  world => new Map(seededListings(now(world)).map(listing => [listing.goodsId, listing])),
)

export const findListing = (world: World, goodsId: unknown) => listings(world).get(Number(goodsId))

export const allListings = (world: World) => [...listings(world).values()]

export const isOnSale = ({ status, stock }: Listing) => status === ListingStatus.onSale && stock > 0
export const isSold = ({ status, stock }: Listing) => status === ListingStatus.onSale && stock === 0

/** What everybody can see of a seller's goods. */
export const goodsOfSeller = (world: World, sellerId: unknown) =>
  allListings(world).filter(
    listing => listing.sellerId === Number(sellerId) && (isOnSale(listing) || isSold(listing)),
  )

export const coverOf = ({ media }: Pick<Listing, 'media'>) =>
  media.find(({ annexType }) => annexType.startsWith('image'))?.accessUrl ?? ''
