import {
  get,
  post,
  put,
  type ApiResponse,
  type Id,
  type ListReply,
  type PageQuery,
  type Reply,
} from './entry'
import { message } from './member'
import type {
  AiChatRecord,
  AiQuestion,
  ChatConversation,
  ChatHistoryQuery,
  ChatHistoryReply,
  ChatOrderCard,
  ChatOrderFilter,
  ChatSendBody,
  CustomerContact,
  FoundChatRecord,
  ServiceSendBody,
} from './records/chat'

type ChatOrderQuery = PageQuery & ChatOrderFilter & { sellerId: Id }

export const service = {
  /** Unread count of the customer-service chat (badges). */
  getChatCount: get<Reply<number>>('/customer-service/v1/buyer/chat/count'),
  /** The newest messages of the customer-service chat, or those before the one with the `messageId`. */
  getChatEnter: get<ChatHistoryReply, { messageId?: Id }>('/customer-service/v1/buyer/chat/enter'),
  /** Send a message to the customer service. Answers its `recordId`. */
  getChatSend: post<Reply<Id | null>, ServiceSendBody>('/customer-service/v1/buyer/chat/send'),
  /** Message counts of the message centre. */
  getMsgNums: message.getMsgNums,
  /** Clear the unread count of the customer-service chat. */
  getChatClear: put('/customer-service/v1/buyer/chat/clear'),
  /** The number of the buyer's own customer-service agent. */
  getChatInfo: get<Reply<{ csNo: string }>>('/customer-service/v1/buyer/chat/cs/info'),
  /** Phone number and WeChat code of the agent. */
  getCustomerContact: get<Reply<CustomerContact | null>>(
    '/customer-service/v1/buyer/chat/getCustomerContact',
  ),
}

export const csSeller = {
  /** The buyer's conversations with sellers (conversation list, client search). */
  getChatMessageList: get<Reply<ChatConversation[] | null>>(
    '/customer-service/v1/buyer/buyerAndSellerChat/center/message/list',
  ),
  /** The newest messages of a seller conversation, or those before the one with the `messageId`. */
  getChatAhead: get<ChatHistoryReply, ChatHistoryQuery>(
    '/customer-service/v1/buyer/buyerAndSellerChat/ahead',
  ),
  /** The messages after the one with the `messageId`. */
  getChatAfter: get<ChatHistoryReply, ChatHistoryQuery>(
    '/customer-service/v1/buyer/buyerAndSellerChat/after',
  ),
  /** Send a message to a seller (text, picture, video, goods, order, after-sales card; forwarding). Answers its `recordId`. */
  getChatSend: post<Reply<Id | null>, ChatSendBody>('/customer-service/v1/buyer/buyerAndSellerChat/send'),
  /** Search in seller conversations. */
  getChatSearch: get<ListReply<FoundChatRecord>, PageQuery & { sellerId: Id; searchValue: string }>(
    '/customer-service/v1/buyer/buyerAndSellerChat/search',
  ),
  /** Pin or unpin a seller conversation; {0} = seller id, {1} = 1 or 0. */
  getChatTop: put('/customer-service/v1/buyer/buyerAndSellerChat/top/{0}/{1}'),
  /** Mark a seller conversation as read or unread; {0} = 1 or 0, {1} = seller id. */
  getChatRead: put('/customer-service/v1/buyer/buyerAndSellerChat/read/{0}/{1}'),
  /** Clear the unread counts of seller chats. */
  getChatClear: put('/customer-service/v1/buyer/buyerAndSellerChat/clear'),
  /** Orders to send into a seller chat. */
  getChatOrderList: get<ListReply<ChatOrderCard>, ChatOrderQuery>(
    '/dataanalysis/v1/buyer/buyersellerchat/chatSearch/orderInfo',
  ),
  /** After-sales cases to send into a seller chat. */
  getChatAfterOrderList: get<ListReply<ChatOrderCard>, ChatOrderQuery>(
    '/dataanalysis/v1/buyer/buyersellerchat/afterSalesOrder/list',
  ),
  /** Unread count of seller and service-centre chats. */
  getSellerAndSpChatCount: get('/customer-service/v1/buyer/buyerAndSellerChat/count'),
  /** Whether a shop has closed; {0} = seller id. */
  getSellerAccountStatus: get<Reply<boolean>>(
    '/order/v1/newserviceprovider/aftersales/getSellerAccountStatus/{0}',
  ),
}

export const deepSeek = {
  /** Send a question to the AI assistant, whose answer is pushed. */
  getDeepSeekSend: post<ApiResponse, AiQuestion>('/customer-service/v1/buyer/deepSeek/send'),
  /** The newest messages of the chat with the AI assistant, or those before the one with the `messageId`. */
  getDeepSeekEnter: get<ChatHistoryReply<AiChatRecord>, { messageId?: Id; limitNum: number }>(
    '/customer-service/v1/buyer/deepSeek/enter',
  ),
  /** Clear the unread count of the AI assistant chat. */
  getDeepSeekClear: put('/customer-service/v1/buyer/deepSeek/clear'),
  /** Unread count of the AI assistant chat. */
  getDeepSeekCount: put('/customer-service/v1/buyer/deepSeek/count'),
}
