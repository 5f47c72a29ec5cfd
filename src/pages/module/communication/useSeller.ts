import { reactive, shallowRef } from 'vue'
import type { ChatOrderCard, ChatPeerInfo } from '@/api/records/chat'
import { $http, isHandledFailure } from '@/norvane-df/request'
import { onLoad, usePage } from '@/shell'
import { findConversation } from '@/util/conversations'
import { cardOfCase, cardOfOrder } from './orderCards'

/** With whom the chat is, and the order or the case that it was opened for, ready to send. */
export function useSeller() {
  const { query } = usePage('/pages/module/communication/chat-window')
  const { sellerId = '', avatarUrl = '', orderId, orderAftersalesId } = query
  const sellerNo = query.sellerNo ?? findConversation(sellerId)?.sellerNo ?? ''
  const seller = reactive<ChatPeerInfo>({ sellerId, sellerNo, avatarUrl })
  const card = shallowRef<ChatOrderCard>()

  onLoad(async () => {
    if (orderAftersalesId) {
      const { data } = await $http('order.aftersalesdetail', {}, {}, [orderAftersalesId])
      if (!data) return
      card.value = cardOfCase(data)
      seller.sellerNo = data.sellerName || seller.sellerNo
    } else if (orderId) {
      const data = await findOrder(orderId)
      if (!data) return
      card.value = cardOfOrder(data, sellerId)
      seller.sellerNo = data.sellerName || seller.sellerNo
    }
  })

  return { seller, card }
}

/** Some back ends tell of orders that wait for payment only under another address. */
async function findOrder(id: string) {
  try {
    return (await $http('order.orderDetail', {}, {}, [id], '', false)).data
  } catch (failure) {
    if (isHandledFailure(failure)) throw failure
    return (await $http('order.waitPayOrderDetail', {}, {}, [id])).data
  }
}
