import { ref } from 'vue'
import { quietly } from '@/norvane-df/request'
import { setTabBadge } from '@/shell'
import { purchaseCount } from './counts'
import { onlyLatest } from './onlyLatest'

/** The number of lines in the purchase list, as the tab and the floating button show it. */
export const purchaseBadge = ref('0')

/** Nobody has asked for it, so nobody hears of a failure. */
const ask = onlyLatest(() => quietly('order.goodsSkuCount'))

/** Counts them anew: when a page shows that tells the number, and after goods were added. */
export async function getGoodsSkuCount() {
  const reply = await ask()
  if (!reply) return
  purchaseBadge.value = purchaseCount(Number(reply.data?.count ?? 0))
  setTabBadge(3, purchaseBadge.value)
}
