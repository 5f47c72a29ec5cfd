import type { CodeOf, Flag } from '../codes'
import type { Id } from '../entry'
import type { Price } from './goods'

/** Waits for the payment, the shipment or the receipt, or has ended. */
export type SecondhandOrderStatus = 'wait_pay' | 'wait_delivery' | 'wait_sign' | 'finished' | 'canceled'

/** The `goodsStatus` of one's own listings. */
export enum ListingStatus {
  draft = 1,
  onSale = 3,
  offShelf = 4,
}

/** How well a used goods is preserved. */
export enum Fineness {
  asNew = 1,
  almostNew = 2,
  slightlyUsed = 3,
  clearlyUsed = 4,
}

/** Who pays for the delivery. How goods are sent is a `SendGoodsWay`, as of any order. */
export enum FreightPaymentWay {
  buyer = 1,
  free = 2,
}

/** The `goodsTempStatus` of a goods, a favourite or an ordered goods: whether it can still be had. */
export enum GoodsTempStatus {
  onSale = 2,
  invalid = 3,
}

/** Why it can't. Any other code means that it has been sold, too. */
export enum GoodsTempSubStatus {
  offShelf = 4,
  sold = 5,
}

/** The `goodsTempStatus` of what one has looked at, which has codes of its own. */
export enum BrowsedStatus {
  onSale = 1,
  offShelf = 2,
  sold = 3,
}

/** Which favourites are asked for. */
export enum FavouriteStatus {
  cheaper = 1,
  valid = 2,
  invalid = 3,
}

/** Which goods of a seller are asked for, as `goodsStatusTemp`. */
export enum SellerGoodsStatus {
  onSale = 1,
  sold = 2,
}

/** How far the application for a payment account has got. Without one there is none. */
export type ApplymentState = `APPLYMENT_STATE_${
  'EDITTING' | 'AUDITING' | 'REJECTED' | 'CANCELED' | 'TO_BE_SIGNED' | 'SIGNING' | 'FINISHED'}`

/** A goods of the second-hand market as buyers' lists and orders have it. Lists differ in what they fill. */
export interface SecondhandGoodsItem {
  goodsId: Id
  goodsTitle?: string
  goodsImageUrl?: string | null
  salePrice?: Price
  /** Counts where there is no `salePrice`. In an order it is that of one piece. */
  goodsPrice?: Price
  /** When the buyer made it a favourite. */
  favoriteSalePrice?: Price
  /** Of what one has looked at it is a `BrowsedStatus`. */
  goodsTempStatus?: CodeOf<GoodsTempStatus | BrowsedStatus> | null
  goodsTempSubStatus?: CodeOf<GoodsTempSubStatus> | null
  sellerName?: string | null
  sellerAvatarUrl?: string | null
  goodsSpu?: string | null
  goodsCount?: number | string | null
}

/** Which favourites are asked for: all or those of a kind, or one of them. */
export interface FavouriteFilter {
  favotiteGoodsStatus: FavouriteStatus | ''
  goodsId: Id
  goodsIdList: null
}

/** Somebody who follows the user, or whom he follows. */
export interface SecondhandUserRow {
  userId: Id
  userName?: string | null
  userAvatarUrl?: string | null
  cityName?: string | null
  secWechatApplyStatus?: ApplymentState | '' | null
  /** Of a fan: the user follows him, too. */
  fansFocusFlag?: Flag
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
