import type { ChatWindowQuery } from '@/api/records/chat'
import { $http } from '@/norvane-df/request'
import { router } from '@/norvane-df/router'
import { notePlace, showToast } from '@/shell'
import { findConversation, readConversation } from './conversations'

/** Opens the chat with a seller, as long as the shop is open. What he has written is read then. */
export async function openSellerChat(query: ChatWindowQuery) {
  const { sellerId } = query
  const isHere = notePlace()
  const { data: isClosed } = await $http('csSeller.getSellerAccountStatus', {}, {}, [sellerId], '请求中...')
  if (!isHere()) return
  if (isClosed) return showToast('商家已闭店，请联系平台', { duration: 2000 })
  const outcome = await router.push({ path: '/pages/module/communication/chat-window', query })
  if (outcome === 'done' && findConversation(sellerId)?.unReadCount) await readConversation(sellerId)
}
