import type { AiChatRecord, ChatRecord } from '../../src/api/records/chat'
import type { Shop } from '../seed/shops'

/** Messages as the sandbox writes them: with short ids, and always with the time. */
interface Stamp {
  recordId: number
  ts: string
}
export type ChatMessage = ChatRecord & Stamp
export type AiMessage = AiChatRecord & Stamp

/** All that has been written in a conversation, the oldest first, and how much of it the buyer hasn't read. */
export interface Chat<Written = ChatMessage> {
  records: Written[]
  unread: number
}

export interface SellerChat extends Chat {
  shop: Shop
  isPinned: boolean
}
