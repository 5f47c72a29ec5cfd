import type { Id } from '../entry'
/** Who sells: a dealer, a local warehouse, or a factory that sends its goods itself. */
export enum SellerType {
  dealer = 0,
  local = 1,
  factory = 2,
}

/** A shop of the home feed's recommended shops. */
export interface RecommendedShop {
  id: Id
  image: string
  /** The shop's name as it is shown. */
  sellerNo: string
  mainBusiness: string
  reasons?: string[] | null
}

/** A shop that the buyer follows. */
export interface FollowedShop {
  sellerId: Id
  sellerNo: string
  shopImageUrl: string
}

/** A service centre that the buyer may switch to. */
export interface ServiceProviderOption {
  id: Id
  shortName: string
  serviceProviderName: string
}
