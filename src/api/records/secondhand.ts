import type { Id } from '../entry'
import type { Price } from './goods'

/** A goods of the second-hand market as buyers' lists and orders have it. Lists differ in what they fill. */
export interface SecondhandGoodsItem {
  goodsId: number
  goodsTitle: string
  goodsImageUrl: string
  salePrice?: Price
  /** Counts where there is no `salePrice`. In an order it is that of one piece. */
  goodsPrice?: Price
  /** When the buyer made it a favourite. */
  favoriteSalePrice?: Price
  /** Favourites and orders: 2 on sale, 3 not any more. Browsed goods: 1 on sale, 2 taken off, 3 sold. */
  goodsTempStatus?: number | string
  /** Why it isn't on sale any more: 4 taken off, any other sold. */
  goodsTempSubStatus?: number | string
  sellerName?: string
  sellerAvatarUrl?: string
  goodsSpu?: string
  goodsCount?: number
}

/** What the results of a search in the market are opened with: words, perhaps among the goods of one seller, or a category. */
export type SecondhandSearchStart =
  | { words: string; sellerId?: Id; goodsStatusTemp?: string }
  | { goodsCategoryId: Id; rank1Id: Id; rank2Id: Id; name: string }

/** What the form of a listing is opened with: nothing for a new one. */
export interface ListingQuery {
  goodsId?: Id
  /** Changes that listing. */
  editFlag?: true
  /** Offers it again. */
  OnShelfFlag?: true
  /** Somebody has searched for it, and is to see the change among the results. */
  searchEdit?: true
}
