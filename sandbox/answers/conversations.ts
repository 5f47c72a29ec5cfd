/*
 * Lists a buyer's chats, searches the texts of one chat, and finds the orders and cases that he
 * can send to a seller. Orders and cases are first reduced to one common shape, so that isWanted
 * applies the same conditions to both. The matches are then made into cards and paged.
 */
import { is } from '../../src/api/codes'
import { ChatKind, type ChatConversation, type ChatOrderFilter } from '../../src/api/records/chat'
import { paged, type Answers } from '../answer'
import type { Buyer } from '../buyer'
import type { SellerChat } from '../chats/chat'
import { findChat, sellerChats } from '../chats/chats'
import { shortTime, writtenTime } from '../clock'
import { chatCaseCard, chatOrderCard } from '../records/chatCard'
import type { Goods } from '../seed/catalogue'
import { shopImage, type Shop } from '../seed/shops'
import { casesOf } from '../trade/cases'
import { ownOrders } from '../trade/orderBook'
import { has } from '../trade/orderSearch'

function conversation({ world }: Buyer, { shop, records, unread, isPinned }: SellerChat): ChatConversation {
  // The last record stands for the whole chat. There has to be one, so csSeller.getChatMessageList
  // drops chats without records before it comes here.
  const { recordId, recordType, recordContent, ts } = records.at(-1)!
  return {
    sellerId: shop.id,
    sellerNo: shop.name,
    avatarUrl: shopImage(shop),
    mobile: `1390000${shop.id}`,
    recordId,
    recordType,
    recordContent,
    unReadCount: unread,
    topFlag: isPinned ? 1 : 0,
    formatMessageDate: shortTime(world, ts),
  }
}

/**
 * What isWanted needs to know. A case brings the shop of its order, but a number and a time of its
 * own.
 */
interface Sendable {
  shop: Shop
  created: number
  no: string
  goods: Goods[]
}

type Filter = { sellerId?: string } & Partial<ChatOrderFilter>

/** Whether an order or a case is among those that the buyer looks for. */
function isWanted({ shop, created, no, goods }: Sendable, query: Filter, buyer: Buyer) {
  const { sellerId, searchValue, beginSearchDate, endSearchDate } = query
  // Cut to the day, so that an order made late on the last day is still within the limit. Days are
  // compared as text.
  const day = writtenTime(created).slice(0, 10)
  const texts = goods.flatMap(({ title, spuCode }) => [title, spuCode])
  // A missing date sets no limit, but a missing sellerId becomes NaN and matches no shop. One hit
  // among number, buyer's name, titles and codes is enough.
  return (
    shop.id === Number(sellerId) &&
    (!beginSearchDate || day >= beginSearchDate) &&
    (!endSearchDate || day <= endSearchDate) &&
    [no, buyer.profile.name, ...texts].some(text => has(text, searchValue))
  )
}

/** What a buyer has written with sellers, and what he can send them of his orders. */
export const answers = {
  'csSeller.getChatMessageList': ({ buyer }) => ({
    data: sellerChats(buyer)
      .filter(({ records }) => records.length > 0)
      .sort((one, other) => other.records.at(-1)!.recordId - one.records.at(-1)!.recordId)
      .map(chat => conversation(buyer, chat)),
  }),

  'csSeller.getChatSearch': ({ world, buyer, query }) => {
    // A seller without a chat gives an empty page, not a refusal.
    const found = (findChat(buyer, query.sellerId)?.records ?? [])
      .filter(
        ({ recordType, recordContent }) =>
          is(recordType, ChatKind.text) && has(recordContent, query.searchValue),
      )
      .map(record => ({ ...record, formatMessageDate: shortTime(world, record.ts) }))
    // Puts the latest record first. The array was newly made by filter and map, so reversing it
    // leaves the stored chat in its order.
    return paged(found.reverse(), query)
  },

  'csSeller.getChatOrderList': ({ buyer, query }) => {
    const found = ownOrders(buyer).filter(({ shop, no, lines, times }) => {
      const goods = lines.map(line => line.goods)
      return isWanted({ shop, created: times.created, no, goods }, query, buyer)
    })
    return paged(found.map(chatOrderCard), query)
  },

  'csSeller.getChatAfterOrderList': ({ buyer, query }) => {
    const found = casesOf(buyer).filter(({ order: { shop }, no, lines, times }) => {
      // A line of a case wraps the order line that it is about, so the goods lie one level deeper
      // than in an order.
      const goods = lines.map(({ line }) => line.goods)
      return isWanted({ shop, created: times.created, no, goods }, query, buyer)
    })
    return paged(found.map(chatCaseCard), query)
  },
} satisfies Answers
