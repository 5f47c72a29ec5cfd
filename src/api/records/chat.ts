import type { CodeOf } from '../codes'
import type { Id } from '../entry'

export enum ChatRecordType {
  text = 0,
  image = 1,
  video = 2,
  goods = 3,
  store = 4,
  order = 5,
  aftersales = 6,
}

/** One message of a chat with a seller or with the customer service. It lacks what its kind doesn't use. */
export interface ChatRecord {
  /** Rises with time within a conversation. */
  recordId: number
  recordType: CodeOf<ChatRecordType>
  /** The text, the address of the file, or the number of what the card shows. */
  recordContent: string
  /** "YYYY-MM-DD HH:mm:ss". */
  ts: string
  /** Who wrote it; the app's own copy of what it has just sent doesn't tell. */
  senderId?: number
  /** The seller of the conversation. */
  sellerId?: number
  /** With the customer service: the buyer, and his service centre. */
  buyerId?: number
  serviceProviderId?: number
  /** The message that this one quotes. */
  referId?: number | '' | null
  referRecord?: Partial<ChatRecord> | null
  /** The uploaded file. */
  annexId?: number
  goodsObj?: ChatGoodsCard | null
  shopObj?: ChatStoreCard | null
  orderInfoObjSellerBuyer?: ChatOrderCard | null
  afterSalesOrderInfoObj?: ChatOrderCard | null
}

export interface ChatGoodsCard {
  goodsId: number
  title: string
  shopPrice: number | string
  imageUrl: string
  spuCode: string
  allSkuStock?: number
}

export interface ChatStoreCard {
  sellerId: number
  /** The shop's name. */
  sellerNo: string
  mainBusiness: string
  serviceTagList?: (string | { serviceTagName: string })[] | null
}

/** An order or an after-sales case. */
export interface ChatOrderCard {
  /** Only cards that the app makes of a whole order or case tell. */
  orderType?: 'order' | 'after'
  orderNo?: string
  orderAftersalesNo?: string
  orderGoodsList: ChatOrderGoods[]
  createDate: string
  goodsCount: number
  sellerRealAmount?: number | string
}

export interface ChatOrderGoods {
  goodsId: number
  /** Rows of a list of orders have an `imageUrl` in its place. */
  goodsImageUrl?: string
  imageUrl?: string
  goodsSpuCode: string
  goodsTitle: string
  sellerRealAmount?: number | string
}

export enum AiRecordType {
  question = 1,
  answer = 2,
}

export enum AiResultType {
  goods = 1,
  text = 2,
}

/** What a question is to bring: goods, or a thorough answer. */
export enum AiSearchType {
  goods = 1,
  deepThinking = 2,
}

/** The seller whom the buyer talks to. */
export interface ChatPeerInfo {
  sellerId: Id
  /** The shop's name. */
  sellerNo: string
  avatarUrl: string
}

/** What the chat with a seller is opened with: an order or a case to talk about, or the message to begin at. */
export type ChatWindowQuery =
  | { sellerId: Id; orderAftersalesId: Id }
  | { sellerId: Id; orderId: Id }
  | (ChatPeerInfo & { historyRecordId?: Id; historyContent?: ChatRecord })

/** One message of the chat with the AI assistant. */
export interface AiChatRecord {
  recordId: number
  sessionId: string
  /** Who has asked. */
  buyerId?: number
  recordType: CodeOf<AiRecordType>
  /** Of an answer. */
  resultType?: CodeOf<AiResultType>
  /** Of a question. */
  type?: CodeOf<AiSearchType>
  /** An answer's text is Markdown. */
  recordContent: string
  goodsObj?: AiChatGoods[] | null
  /** "YYYY-MM-DD HH:mm:ss". */
  ts: string
}

export interface AiChatGoods {
  id: number
  title: string
  imageUrl: string
  spuCode: string
  shopPrice: number | string
  rankName?: string
  highlights?: string
  recommendedReason?: string
}
