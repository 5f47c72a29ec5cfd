import { AiRecordType, AiResult, ChatKind } from '../../src/api/records/chat'
import type { Channel } from '../broker'
import type { Buyer } from '../buyer'
import { now, writtenTime } from '../clock'
import type { AiMessage, Chat, ChatMessage } from './chat'
import { assistantChat, chatWith, sellerChats, serviceChat } from './chats'
import { serviceAuthor } from './seededChats'

/** What every message gets as it is written. */
export const stamp = ({ world }: Buyer) => ({ recordId: world.nextId(), ts: writtenTime(now(world)) })

/** Keeps a message to the buyer, and sends it to his phone. One that is there already only comes again. */
function deliver<Written extends { recordId: number }>(
  buyer: Buyer,
  channel: Channel,
  chat: Chat<Written>,
  record: Written,
) {
  if (!chat.records.some(({ recordId }) => recordId === record.recordId)) {
    chat.records.push(record)
    chat.unread += 1
  }
  return buyer.world.push(buyer.id, channel, record)
}

const emptyText = { recordType: ChatKind.text, recordContent: '' }

/** A seller writes: the one that the message names, or the first that the buyer has talked to. */
export function sellerWrites(buyer: Buyer, message: Partial<ChatMessage>) {
  const chat = chatWith(buyer, message.sellerId ?? sellerChats(buyer)[0]?.shop.id)
  const sellerId = chat.shop.id
  const record = { ...emptyText, ...stamp(buyer), sellerId, senderId: sellerId, ...message }
  return deliver(buyer, 'buyer_seller_chat/toBuyer', chat, record)
}

export const serviceWrites = (buyer: Buyer, message: Partial<ChatMessage>) =>
  deliver(buyer, 'chat', serviceChat(buyer), {
    ...emptyText,
    ...stamp(buyer),
    ...serviceAuthor(buyer),
    ...message,
  })

export const assistantWrites = (buyer: Buyer, message: Partial<AiMessage>) =>
  deliver(buyer, 'aichat', assistantChat(buyer), {
    recordType: AiRecordType.answer,
    resultType: AiResult.text,
    recordContent: '',
    sessionId: '',
    ...stamp(buyer),
    ...message,
  })

/** For the switch, which takes messages of every channel. */
export const writers = {
  chat: serviceWrites,
  aichat: assistantWrites,
  'buyer_seller_chat/toBuyer': sellerWrites,
} satisfies Record<Channel, unknown>
