import { isSameId } from '@/api/codes'
import { ChatKind, type ChatPeerInfo } from '@/api/records/chat'
import type { Partner } from '@/components/chat/partner'
import { useUserStore } from '@/norvane-df/store'

const { text, picture, video, order, afterSales } = ChatKind

export const sellerPartner = ({ sellerNo, avatarUrl }: ChatPeerInfo): Partner => ({
  name: sellerNo,
  avatar: avatarUrl || useUserStore().defaultSellerAvatar,
  wrote: ({ senderId, sellerId }) => isSameId(senderId, sellerId),
  shows: [text, picture, video, order, afterSales],
})
