import type { CodeOf } from '../codes'
import type { Price } from './goods'
import type { ListingStatus } from './secondhand'

/** One of the user's own listings, as his lists show it. */
export interface SecondhandReleaseGoods {
  goodsId: number
  goodsStatus: CodeOf<ListingStatus>
  /** Title and description in one. A draft may lack it, as all that follows. */
  goodsTitle?: string | null
  goodsImageUrl?: string | null
  goodsSpu?: string | null
  salePrice?: Price
  totalBrowse?: number | null
  updateGoodTime?: string | null
  /** Why somebody else has taken it off sale. */
  offShelfReason?: string | null
}
