/*
 * Answers the chat window with a seller: reading history in both directions, sending, and marking
 * a chat as read or pinned. Reading uses findChat, which may find nothing, while sending and
 * pinning use chatWith, which also starts a chat. A sent message is checked, stamped, stored and
 * then passed on so that the seller's answer can follow.
 */
import { is } from '../../src/api/codes'
import { ChatKind, type ChatRecord } from '../../src/api/records/chat'
import { findAnnex } from '../account/uploads'
import { refuse, type Answers } from '../answer'
import type { Buyer } from '../buyer'
import { stamp } from '../chats/arrivals'
import type { ChatMessage } from '../chats/chat'
import { chatWith, findChat, historyAfter, historyBefore } from '../chats/chats'
import { expectAnswer } from '../chats/scriptedSeller'
import { findShop } from '../seed/shops'
import { findCase } from '../trade/cases'
import { orderNamed } from '../trade/orderBook'

function recordsOf(buyer: Buyer, sellerId: unknown) {
  // An unknown seller is refused, but a known one who was never written to has an empty history,
  // and reading it starts no chat.
  if (!findShop(sellerId)) refuse('商家不存在')
  return findChat(buyer, sellerId)?.records ?? []
}

/** Refuses a message without content, or with a file that isn't the buyer's. */
export function checkContent(
  buyer: Buyer,
  { recordContent, annexId }: Pick<ChatRecord, 'recordContent' | 'annexId'>,
) {
  if (!recordContent) refuse('不能发送空消息')
  if (annexId && !findAnnex(buyer.world, buyer, Number(annexId))) refuse('文件已失效，请重新上传')
}

/** The window of a chat with a seller. */
export const answers = {
  'csSeller.getChatAhead': ({ buyer, query }) => historyBefore(recordsOf(buyer, query.sellerId), query),
  'csSeller.getChatAfter': ({ buyer, query }) => historyAfter(recordsOf(buyer, query.sellerId), query),

  'csSeller.getChatSend': ({ buyer, body }) => {
    checkContent(buyer, body)
    const { recordType, recordContent } = body
    // Both refuse what isn't the buyer's.
    if (is(recordType, ChatKind.order)) orderNamed(buyer, recordContent)
    if (is(recordType, ChatKind.afterSales)) findCase(buyer, recordContent)

    // Comes after the checks, so a refused message doesn't leave an empty chat behind.
    const chat = chatWith(buyer, body.sellerId)
    // What follows the body wins over it, so the app can't choose the sender. The seller's id is
    // taken from the shop, which turns a '3001' in the body into the number 3001.
    const sent: ChatMessage = { ...body, ...stamp(buyer), sellerId: chat.shop.id, senderId: buyer.id }
    chat.records.push(sent)
    expectAnswer(buyer, chat, sent)
    return { data: sent.recordId }
  },

  'csSeller.getChatRead': ({ buyer, path: [isRead, sellerId] }) => {
    const chat = findChat(buyer, sellerId)
    // Anything but '1' marks the chat as unread with a count of 1; without a chat there is nothing
    // to mark.
    if (chat) chat.unread = isRead === '1' ? 0 : 1
    return {}
  },

  'csSeller.getChatTop': ({ buyer, path: [sellerId, isPinned] }) => {
    chatWith(buyer, sellerId).isPinned = isPinned === '1'
    return {}
  },
} satisfies Answers
