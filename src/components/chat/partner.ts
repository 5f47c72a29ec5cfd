import type { ChatRecord } from '@/api/records/chat'
import type { ChatSide } from '@/util/chatKinds'

/** Whom the buyer talks to. */
export interface Partner {
  name: string
  avatar: string
  /** Whether he has written a message. What the app has just sent doesn't tell who has. */
  wrote: (message: Partial<ChatRecord>) => boolean
  /** Which messages can be seen in his chat depends on it. */
  side: ChatSide
}

/** The message that another one quotes. */
export const quotedBy = ({ referId, referRecord }: ChatRecord) =>
  referRecord && (referId || Number(referRecord.referId) > 0) ? referRecord : undefined
