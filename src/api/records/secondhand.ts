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

/** Why it can't. Without one it has been sold. */
export enum GoodsTempSubStatus {
  offShelf = 4,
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
