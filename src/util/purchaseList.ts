import type { ConfirmItem, ConfirmQuery } from '@/api/records/confirmation'
import type { CartAddLine } from '@/api/records/purchaseList'
import { $http } from '@/norvane-df/request'
import { router } from '@/norvane-df/router'
import { useExtStore } from '@/norvane-df/store'
import { getGoodsSkuCount } from './purchaseBadge'

/** Lines as the purchase list takes them. */
export const cartLines = (lines: ConfirmItem[]): CartAddLine[] =>
  lines.map(({ goodsId, goodsSkuId, goodsCount }) => ({ goodsId, goodsSkuId, goodsCount, isMiniAdd: '0' }))

/** The list loads anew when it next shows, and every badge with its length counts up. */
export function renewPurchaseList() {
  useExtStore().STE_REFRESH(true)
  void getGoodsSkuCount()
}

/** Puts goods on the purchase list. `tell` says that it is done. */
export async function addToPurchaseList(lines: ConfirmItem[], tell: () => void) {
  // When the answer gets lost they may be there all the same: whoever looks is to see them, and not to add them again.
  useExtStore().STE_REFRESH(true)
  await $http('bill.shoppingcartbatch', cartLines(lines))
  tell()
  renewPurchaseList()
}

/** Goes on to the confirmation of an order. */
export const confirmOrder = (query: ConfirmQuery) =>
  router.push({ path: '/pages/module/order/confirm', query: { ...query } })
