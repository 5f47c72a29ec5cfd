import { isSameId } from '@/api/codes'
import type { ChatRecord } from '@/api/records/chat'
import type { Partner } from '@/components/chat/partner'

/** The agent. What the app has just sent names nobody: it's the buyer's. */
export const servicePartner: Partner = {
  name: 'Quellan专属客服',
  avatar: '/static/module/customerService/avatar.png',
  wrote: ({ senderId, buyerId }: Partial<ChatRecord>) => senderId != null && !isSameId(senderId, buyerId),
  side: 'service',
}
