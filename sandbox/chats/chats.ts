import { refuse } from '../answer'
import { buyerState, type Buyer } from '../buyer'
import { findShop } from '../seed/shops'
import type { AiMessage, Chat, SellerChat } from './chat'
import { seedSellerChats, seedServiceChat } from './seededChats'

/** A buyer's conversations with sellers, in no order. */
export const sellerChats = buyerState('sellerChats', seedSellerChats)

/** The one with the customer service. */
export const serviceChat = buyerState('serviceChat', seedServiceChat)

/** The one with the AI assistant. */
export const assistantChat = buyerState('assistantChat', (): Chat<AiMessage> => ({ records: [], unread: 0 }))

/** The conversation with a seller, if there is one. Ids may come as text. */
export const findChat = (buyer: Buyer, sellerId: unknown) =>
  sellerChats(buyer).find(({ shop }) => shop.id === Number(sellerId))

/** The same; it begins now if there is none. */
export function chatWith(buyer: Buyer, sellerId: unknown): SellerChat {
  const found = findChat(buyer, sellerId)
  if (found) return found
  const begun = { shop: findShop(sellerId) ?? refuse('商家不存在'), records: [], unread: 0, isPinned: false }
  sellerChats(buyer).push(begun)
  return begun
}

interface HistoryQuery {
  messageId?: string
  limitNum?: string
}

/** What was written before a message, or of late, the oldest first. */
export function historyBefore<Written extends { recordId: number }>(
  records: Written[],
  { messageId, limitNum }: HistoryQuery,
) {
  const older = messageId ? records.filter(({ recordId }) => recordId < Number(messageId)) : records
  const data = older.slice(-(Number(limitNum) || 20))
  return { data, noMoreFlag: data.length === older.length }
}

/** What was written after a message, the oldest first. */
export function historyAfter<Written extends { recordId: number }>(
  records: Written[],
  { messageId, limitNum }: HistoryQuery,
) {
  const newer = records.filter(({ recordId }) => recordId > Number(messageId))
  const data = newer.slice(0, Number(limitNum) || 20)
  return { data, noMoreFlag: data.length === newer.length }
}
