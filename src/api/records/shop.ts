import type { GoodsCardItem } from './goods'

/** A shop as the lists of recommended shops deliver it. */
export interface ShopCardRecord {
  id: string | number
  /** The shop's name as it is shown. */
  sellerNo: string
  mainBusiness?: string
  /** Why it is recommended. */
  reasons?: string[] | null
  serviceTags?: string[] | null
  goods?: GoodsCardItem[]
}
