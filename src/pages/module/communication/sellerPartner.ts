/*
 * Describes a seller to the chat, with the store's default picture when he has none.
 */
import { isSameId } from '@/api/codes'
import type { ChatPeerInfo } from '@/api/records/chat'
import type { Partner } from '@/components/chat/partner'
import { useUserStore } from '@/norvane-df/store'

export const sellerPartner = ({ sellerNo, avatarUrl }: ChatPeerInfo): Partner => ({
  name: sellerNo,
  avatar: avatarUrl || useUserStore().defaultSellerAvatar,
  // Both ids come from the message itself.
  wrote: ({ senderId, sellerId }) => isSameId(senderId, sellerId),
  side: 'seller',
})
