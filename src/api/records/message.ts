import type { Id } from '../entry'
import type { CodeOf } from '../codes'
import type { ChatKind } from './chat'

/** Of the market's service, of the system, or an answer to what the buyer has asked in the guest book. */
export type MessageKind = 'service' | 'system' | 'guestbook'

/** One message. That of the guest book holds the buyer's question as its `content`. */
export interface MessageRecord {
  id: Id
  title: string
  content: string
  isRead: CodeOf<0 | 1>
  createDate: string
  /** When and what the market has answered, and the pictures of the question. */
  handlerDate?: string
  returnContent?: string
  annexUrls?: string[] | null
}

interface NewestMessage {
  content: string
  /** As it is shown. */
  formatCreateDate: string
}

/** What waits in each part of the message centre: how many unread messages, and the newest one. */
export interface MessageCounts {
  csCount?: number
  /** The buyer's own customer-service agent. */
  csId?: number | '' | null
  csData?: { type: CodeOf<ChatKind>; title: string; formatCreateDate: string } | null
  serviceCount?: number
  serviceMsg?: NewestMessage | null
  systemCount?: number
  systemMsg?: NewestMessage | null
  feedbackCount?: number
  feedback?: NewestMessage | null
}
