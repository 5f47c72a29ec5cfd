import type { Id } from './api'
import type { AddressRecord } from './api/records/address'
import type { AiChatRecord, ChatRecord } from './api/records/chat'
import type {
  CouponCheck,
  KelboCheck,
  LivePriceUpdate,
  LiveRaffle,
  LiveRoomGoods,
  LiveStockUpdate,
  RaffleCheck,
} from './api/records/live'
import type { FloatWinInfo } from './norvane-df/store/storeExt'

/** Every event of the app, with what it carries. */
export interface Events {
  /** A page has opened that the splash screen may make room for. */
  mainPageReady: []
  /** A user has logged in, or another service centre has been chosen: the app starts softly anew. */
  tokenChange: []
  tokenRefresh: []
  userLogOut: []

  /** The message broker can be reached, or no longer. What it has missed meanwhile, a page asks for itself. */
  message_channel_connect_status_changed: [connected: boolean]
  /** The customer service has written. */
  new_message_received: [message: ChatRecord]
  /** The AI assistant has answered. */
  new_AI_message_received: [message: AiChatRecord]
  /** A seller has written, whichever: `message.sellerId` tells. */
  new_seller_message_received: [message: ChatRecord]
  /** The buyer has written to a seller: `message.sellerId` tells to whom. */
  recordContent: [message: ChatRecord]
  /** `useUnreadMessages` counts anew what the buyer hasn't read of the customer service. */
  unread_count_changed: []

  /** The home page is to open its live shows. */
  liveHasPopup: [open: boolean]
  /** What the float window is to play. */
  'float-win-video': [info: Partial<FloatWinInfo>]
  /** The show that the live sample plays is to go on in the float window. */
  mxFloatLiveEvent: [{ eventName: 'mxFloat' }]
  /** The show whose goods the list is to show. In a forecast nothing can be bought yet. */
  goodlist: [show: { activityId: Id; forecast: boolean }]
  /** The goods of a show whose quantities are asked for. With `listStatus` the list of goods comes back afterwards. */
  goodsDetail: [goods: LiveRoomGoods & { listStatus: boolean }]
  /** What a live room's window is to offer: a coupon, Kelbo or a raffle, each with what its check has told. */
  couponFlag: [check: CouponCheck & { id: Id }]
  kelboFlag: [check: KelboCheck & { id: Id }]
  raffleFlag: [check: RaffleCheck & { id: Id; data: LiveRaffle }]
  /** The buyer wants to see the goods of the show that he is watching. */
  goGoods: []
  /** The stock or the prices of a show's goods have changed, or it isn't sold there any more. */
  stock_update: [update: LiveStockUpdate]
  price_update: [update: LivePriceUpdate]
  off_update: [goods: { activityId: Id; goodsId: Id }]
  /** The buyer has chosen an address for the page that asked for one. */
  _address_callback: [address: AddressRecord]
  /** A new address is saved, or a changed one, which then comes along as it is now. */
  addressSaved: [changed?: AddressRecord]
  /** A family account was bound or unbound. */
  'family-account-reload': []
  /** The bond with this mobile number has ended. */
  'family-account-delete': [mobile: string]

  /** The buyer has begun or ceased to keep a goods among the favourites. */
  goodsKept: [goodsId: Id, kept: boolean]
  /** The buyer has begun or ceased to follow a shop. */
  shopFollowed: [sellerId: Id, followed: boolean]

  /** The buyer has begun or ceased to keep a goods of the second-hand market. */
  usedGoodsKept: [goodsId: Id, kept: boolean]
  /** The buyer has begun or ceased to follow somebody there. */
  usedSellerFollowed: [sellerId: Id, followed: boolean]
  /** A delivery address of the second-hand market is saved. */
  usedAddressSaved: []
  /** A listing of the user's own has changed, is off sale or deleted. Without an id there is a new one. */
  updateReleaseGoodsList: [{ goodsId?: Id }]
  /** The same for the results of a search among them. */
  updateSearchReleaseGoodsList: [{ goodsId?: Id }]
  /** An application to sell there has been sent, and its form makes room for the result. */
  leavePage: []
  /** A second-hand order has changed or been deleted. The list of its buyer, or of its seller, brings it up to date. */
  updateBoughtListItem: [{ id: Id }]
  updateSoldListItem: [{ id: Id }]

  /** A page with a payment block has come into sight: the buyer may be back from paying. */
  _payment_maybe_callback: []
  /** A whole order has changed; the order list brings it up to date. */
  updateOrderListItemByInventedNo: [orderInventedNo: string]
  /** A shop's order has changed; the order list brings the whole order up to date that holds it. */
  updateOrderListItemByOrderNo: [orderNo: string]
  /** The order list is to start anew. */
  initOrderData: []

  /** The list of orders or cases to send to a seller is to show those with these words. */
  searchClientGoods: [words: string]

  /** The results of a search are being left. The page of its words below opens the next ones above itself again. */
  routerBack: [{ back: 1 }]
  /** Words have been searched for on the page on top. */
  searchedFor: [words: string]
  /** An open result page is to search for other words. */
  _search_callback: [{ words?: string }]
  /** The buyer comes back from an after-sales case, which may have changed. */
  afterSaleRefresh: [changed: boolean]
}
