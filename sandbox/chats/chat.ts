import type { ChatRecord } from '../../src/api/records/chat'
import type { Shop } from '../seed/shops'

/** All that has been written in a conversation, the oldest first, and how much of it the buyer hasn't read. */
export interface Chat<Written = ChatRecord> {
  records: Written[]
  unread: number
}

export interface SellerChat extends Chat {
  shop: Shop
  isPinned: boolean
}
