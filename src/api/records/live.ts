import type { Id } from '../entry'
import type { CodeOf, Flag } from '../codes'
import type { CouponDto } from './coupon'
import type { AtmosphereInfo, Price } from './goods'

/** The show that the float window may play. Its fields stand at the top level of the reply. */
export interface LiveInProgress {
  code: number
  msg: string
  /** There is such a show. */
  havaFlag: boolean
  activityId: Id | null
}

/** What is asked for when the app looks for a show in progress. */
export enum LiveActivityType {
  show = 5,
}

/** How a show stands. */
export enum LiveStatus {
  notStarted = 200,
  running = 210,
  /** The anchor is away. */
  paused = 220,
  ended = 30,
}

/** A show in the list of all. */
export interface LiveActivityRow {
  activityId: Id
  /** As it was when the list was asked for. */
  activityStatus: CodeOf<LiveStatus>
  /** It is announced, and hasn't begun. */
  foretellFlag: Flag
  activityBeginDate: string
  activityDescription: string
  liveImageUrl: string | null
  /** The picture and the name of the seller. */
  sellerImageUrl: string | null
  sellerName: string
  viewersNum: number
}

/** How a show stands now. The fields stand at the top level of the reply. */
export interface LiveNow {
  status: CodeOf<LiveStatus>
  activityBeginDate?: string
  /** Milliseconds until it begins, whatever the name says. */
  countDownSeconds?: number
}

export interface LiveRoomSeller {
  sellerId: Id
  name: string
  mainBusiness?: string
  /** Why the shop is recommended. */
  reasons?: string
}

/** A show, as whoever watches it finds it. What belongs to the picture is there only while it runs. */
export interface LiveRoomInfo {
  activityStatus: CodeOf<LiveStatus>
  /** The picture, name and id of the seller. */
  liveImageUrl?: string
  liveName?: string
  sellerId?: Id
  /** Where the picture comes from. */
  pullUrl?: string
  likeCount?: number
  watchCount?: number
  /** Of the watchers. */
  avatarUrlList?: string[] | null
  kelboList?: LiveBenefitChip[] | null
  couponList?: LiveBenefitChip[] | null
  /** What the seller says of the show, as a text and as a banner. */
  introduceTag?: string
  postTagImageUrl?: string
  /** An empty record stands for none, too. */
  liveRaffle?: LiveRaffle | Record<string, never> | null
  buyerShowGoodsButton?: Flag
}

/** A coupon, or a hand-out of Kelbo, that watchers can claim. */
export interface LiveBenefitChip {
  id: Id
  /** Local time, "2026-07-01 20:00:00". */
  endTime: string
  /** How many are left. */
  count: number
  /** Milliseconds, whatever the name says. */
  countDownSeconds: number
}

export interface LiveRaffle {
  raffleId: Id
  /** Milliseconds until it opens; none: it is open. */
  countDownSeconds: number | string
  prizeStr: string
}

/** A goods of a show. */
export interface LiveRoomGoods {
  /** Of the goods. */
  id: Id
  title: string
  imageUrl: string
  spuCode: string
  brand: string
  /** Its number in the show. */
  sortNo: number
  /** The anchor is explaining it. */
  isTopGoods: Flag
  /** It is sold out, whatever the name says. */
  isCanSale: Flag
  liveShopPrice: Price
  shopPrice: Price
  atmosphereFlag?: Flag
  atmosphereInfo?: AtmosphereInfo | null
  goodsSkuList: LiveSku[] | null
}

export interface LiveSku {
  skuId: Id
  skuName: string
  skuCode: string
  liveShopPrice: Price
  shopPrice: Price
  vipPrice?: Price
  /** The stock of the show. */
  activityStock: number
  /** The smallest quantity and the step of quantities. */
  startWholesale: number
  /** Units that each buyer gets at the live price. */
  limitNum?: number | null
}

/** What a check tells before a claim. Its flags stand at the top level of the reply. */
export interface CouponCheck {
  /** 1: the buyer can claim it. With anything else he has it. */
  canGetFlag: CodeOf<0 | 1>
  data: CouponDto
}
export interface KelboCheck {
  /** As above. */
  canGetFlag: CodeOf<0 | 1>
  /** The Kelbo that the buyer has got. */
  count: number
}
export interface RaffleCheck {
  /** The buyer has drawn. */
  haveGetFlag: CodeOf<0 | 1>
  /** Milliseconds until the draw opens. */
  countDownSeconds?: number | string
  /** He has won. */
  winFLag?: CodeOf<0 | 1>
}

/** Opens the messages of a show. */
export interface LiveMessageToken {
  accessToken: string
  liveGroupId: string
}

/** The phone that watches, as calls and reports name it. */
export interface LiveDevice {
  deviceId: string
  deviceType: 'web'
}

/** What a buyer says, as he has sent it and as everybody gets it. */
export interface LiveComment {
  /** His mobile number. */
  name: string
  message: string
  /** Milliseconds since 1970. */
  date: number
}

/** What the messages of a live room are about. */
export enum LiveRoomMessageType {
  comment = 20000,
  live_start = 30000,
  live_suspend = 30100,
  live_anchor_away = 30102,
  live_resume = 30200,
  live_finished = 31000,
  kelbo = 40100,
  coupon = 40200,
  coupon_draw = 40300,
  live_tag_update = 40400,
  live_raffle = 40500,
  live_reserved = 40600,
  live_goods_button = 40700,
  goods_topping = 50000,
  goods_update_backend = 51000,
  goods_off = 52000,

  /** Notices of the messaging service itself. */
  sys_like = 1001,
  sys_user_join = 1002,
  sys_user_leave = 1003,
}

/** What comes along with a message. The types that don't stand here bring nothing that anybody reads. */
export interface LiveMessageData {
  [LiveRoomMessageType.comment]: LiveComment
  [LiveRoomMessageType.live_tag_update]: Pick<LiveRoomInfo, 'introduceTag' | 'postTagImageUrl'>
  [LiveRoomMessageType.live_raffle]: LiveRaffle
  [LiveRoomMessageType.live_goods_button]: { hasLiveGoods: Flag }
  [LiveRoomMessageType.goods_topping]: { topFlag: CodeOf<0 | 1> }
  [LiveRoomMessageType.goods_update_backend]: LiveStockUpdate & { type: 'stock' | 'price' | 'all' }
  [LiveRoomMessageType.goods_off]: { activityId: Id; goodsId: Id; hasLiveGoods: Flag }
  [LiveRoomMessageType.sys_like]: { likeCount: number }
}

export interface LiveStockUpdate {
  goodsId: Id
  skuList: { skuId: Id; stock: number }[]
}

export interface LivePriceUpdate {
  goodsId: Id
  priceList: Pick<LiveSku, 'skuId' | 'liveShopPrice'>[]
}

/** A message of a show's group. Only those that the service itself sends tell more of the sender. */
export interface LiveRoomMessage {
  type: number
  data?: unknown
  messageId?: string
  senderId?: string
  senderInfo?: LiveSender | null
}

export interface LiveSender {
  userNick?: string
}

/** The `flag` of the answer to a claim. With any other the buyer has got the coupon or the Kelbo. */
export enum ClaimFlag {
  soldOut = 2,
}

/** The answer to a claim. Its fields stand at the top level of the reply. */
export interface LiveClaim {
  flag?: CodeOf<ClaimFlag>
  /** The Kelbo that the buyer has got. */
  count?: number
}

/** A show that has been announced: what is known of it before it begins. */
export interface LiveForecastQuery {
  /** Of its seller. */
  avatar: string
  activityBeginDate: string
  /** Milliseconds, whatever the name says. */
  countDownSeconds?: number
  activityDescription: string
  /** Else it is the one of the store's `liveSellerInfo`. */
  activityId?: Id
}
