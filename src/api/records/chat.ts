import type { CodeOf, Flag } from '../codes'
import type { Id, Reply } from '../entry'

/** What a message of a chat holds. */
export enum ChatKind {
  text = 0,
  picture = 1,
  video = 2,
  goods = 3,
  shop = 4,
  order = 5,
  afterSales = 6,
}

/** One message of a chat with a seller or with the customer service. It lacks what its kind doesn't use. */
export interface ChatRecord {
  /** Rises with time within a conversation. */
  recordId: Id
  recordType: CodeOf<ChatKind>
  /** The text, the address of the file, or the number of what the card shows. */
  recordContent: string
  /** "YYYY-MM-DD HH:mm:ss". */
  ts?: string | null
  /** Who wrote it; the app's own copy of what it has just sent doesn't tell. */
  senderId?: Id
  /** The seller of the conversation. */
  sellerId?: Id
  /** With the customer service: the buyer, and his service centre. */
  buyerId?: Id
  serviceProviderId?: Id
  /** The message that this one quotes. */
  referId?: Id | null
  referRecord?: Partial<ChatRecord> | null
  /** The uploaded file. */
  annexId?: Id
  goodsObj?: ChatGoodsCard | null
  shopObj?: ChatStoreCard | null
  orderInfoObjSellerBuyer?: ChatOrderCard | null
  afterSalesOrderInfoObj?: ChatOrderCard | null
}

export interface ChatGoodsCard {
  goodsId: Id
  title: string
  shopPrice: number | string
  imageUrl: string
  spuCode: string
  allSkuStock?: number
}

export interface ChatStoreCard {
  sellerId: Id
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
  orderGoodsList?: ChatOrderGoods[] | null
  createDate: string
  goodsCount: number
  sellerRealAmount?: number | string
}

interface ChatOrderGoods {
  goodsId: Id
  /** Rows of a list of orders have an `imageUrl` in its place. */
  goodsImageUrl?: string
  imageUrl?: string
  goodsSpuCode: string
  goodsTitle: string
  sellerRealAmount?: number | string
}

/** Which of the orders or cases with a seller are looked for. The days are "YYYY-MM-DD"; an empty text leaves all. */
export interface ChatOrderFilter {
  searchValue: string
  beginSearchDate: string
  endSearchDate: string
}

/** What of a chat with a seller is asked for. */
export interface ChatHistoryQuery {
  sellerId: Id
  messageId?: Id
  limitNum: number
}

/** Messages, the oldest first. With the flag there are no more in the direction that was asked for. */
export type ChatHistoryReply<Message = ChatRecord> = Reply<Message[] | null> & { noMoreFlag?: boolean }

/** A message to a seller. */
export type ChatSendBody = Omit<ChatRecord, 'recordId' | 'ts' | 'senderId' | 'sellerId'> & { sellerId: Id }

/** A message to the customer service. The goods that the chat was opened for comes with every one of them. */
export type ServiceSendBody = Pick<
  ChatRecord,
  'recordType' | 'recordContent' | 'referId' | 'referRecord' | 'annexId'
> & { goodsObj: Partial<ChatGoodsCard> }

/** How the buyer reaches his agent of the customer service outside the app. */
export interface CustomerContact {
  mobile: string
  /** The picture of the agent's WeChat code. */
  imageUrl: string
}

/** The seller whom the buyer talks to. */
export interface ChatPeerInfo {
  sellerId: Id
  /** The shop's name. */
  sellerNo: string
  avatarUrl: string
}

/** A buyer's conversation with a seller, with its last message. */
export interface ChatConversation extends ChatPeerInfo {
  mobile?: string | null
  recordId: Id
  recordType: CodeOf<ChatKind>
  recordContent: string
  /** How many messages of the seller the buyer hasn't read. */
  unReadCount: number
  /** It is pinned, unless this is a plain no. */
  topFlag?: Flag | null
  /** When the last message was written, as it is shown. */
  formatMessageDate: string
  /** The last message in one line. The app adds it. */
  message?: string
}

/** A message that a search has found. */
export type FoundChatRecord = ChatRecord & {
  /** When it was written, as it is shown. */
  formatMessageDate: string
}

/** What the chat with a seller is opened with: an order or a case to talk about, or the message to begin at. */
export type ChatWindowQuery =
  | { sellerId: Id; orderAftersalesId: Id }
  | { sellerId: Id; orderId: Id }
  | (ChatPeerInfo & { historyRecordId?: Id; historyContent?: ChatRecord })

/** Here the record's type tells who has written. */
export enum AiRecordType {
  question = 1,
  answer = 2,
}

/** What an answer of the AI assistant consists of. */
export enum AiResult {
  goods = 1,
  text = 2,
}

/** What a question to the AI assistant is to bring. */
export enum AiSearch {
  goods = 1,
  advice = 2,
}

/** One message of the chat with the AI assistant. */
export interface AiChatRecord {
  recordId: Id
  sessionId: string
  /** Who has asked. */
  buyerId?: Id
  recordType: CodeOf<AiRecordType>
  resultType?: CodeOf<AiResult>
  type?: CodeOf<AiSearch>
  /** An answer's text is Markdown. */
  recordContent: string
  goodsObj?: AiChatGoods[] | null
  /** "YYYY-MM-DD HH:mm:ss". */
  ts?: string | null
}

export type AiQuestion = Required<
  Pick<AiChatRecord, 'sessionId' | 'recordContent' | 'recordType' | 'resultType' | 'type'>
> &
  Pick<AiChatRecord, 'buyerId'>

export interface AiChatGoods {
  id: Id
  title: string
  imageUrl: string
  spuCode: string
  shopPrice: number | string
  rankName?: string
  highlights?: string
  recommendedReason?: string
}
