import type { GoodsCardItem } from './goods'

/** Who sells: a dealer, a local warehouse, or a factory that sends its goods itself. */
export enum SellerType {
  dealer = 0,
  local = 1,
  factory = 2,
}

/** A shop of the home feed's recommended shops. */
export interface RecommendedShop {
  id: number
  image: string
  /** The shop's name as it is shown. */
  sellerNo: string
  mainBusiness: string
  reasons: string[]
}

/** A shop that the buyer follows. */
export interface FollowedShop {
  sellerId: number
  sellerNo: string
  shopImageUrl: string
}

/** A shop of the local warehouse with some of its goods. */
export interface LocalStoreItem {
  sellerId: number
  sellerNo: string
  /** In kilometres. */
  distance: number
  mainBusiness: string
  serviceTagList: { serviceTagName: string }[]
  goodsList: Pick<GoodsCardItem, 'goodsId' | 'imageUrl' | 'minSkuSalePrice' | 'title'>[]
}

/** A service centre that the buyer may switch to. */
export interface ServiceProviderOption {
  id: number
  shortName: string
  serviceProviderName: string
}
