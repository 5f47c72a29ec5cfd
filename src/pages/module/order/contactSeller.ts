import { $http } from '@/norvane-df/request'
import { router } from '@/norvane-df/router'
import { notePlace, showToast } from '@/shell'

/** Opens the talk with a seller about an order or a case, as long as the shop is open. */
export async function contactSeller(
  sellerId: number,
  about: { orderId: number } | { orderAftersalesId: number },
) {
  const isHere = notePlace()
  const { data: isClosed } = await $http('csSeller.getSellerAccountStatus', {}, {}, [sellerId], '请求中...')
  if (!isHere()) return
  if (isClosed) return showToast('商家已闭店，请联系平台', { duration: 2000 })
  await router.push({ path: '/pages/module/communication/chat-window', query: { ...about, sellerId } })
}
