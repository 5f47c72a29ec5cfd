import { isVideo } from '../../src/api/codes'
import type { UploadedAnnex } from '../../src/api/records/annex'
import type { SendGoodsWay } from '../../src/api/records/order'
import { ListingStatus, type Fineness, type FreightPaymentWay } from '../../src/api/records/secondhand'
import type { Place } from './places'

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
  /** What can still be ordered. */
  stock: number
  /** Pieces that somebody has ordered and not paid for yet: they may come back. */
  unpaid: number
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

export const isSold = ({ status, stock, unpaid }: Listing) =>
  status === ListingStatus.onSale && !stock && !unpaid
export const isOnSale = (listing: Listing) => listing.status === ListingStatus.onSale && !isSold(listing)

export const coverOf = ({ media }: Pick<Listing, 'media'>) =>
  media.find(file => !isVideo(file))?.accessUrl ?? ''
