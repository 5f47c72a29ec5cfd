import { ref } from 'vue'
import { $http } from '@/norvane-df/request'
import { setTabBadge } from '@/shell'
import { purchaseCount } from './counts'

/** The number of lines in the purchase list, as the tab and the floating button show it. */
export const purchaseBadge = ref('0')

/** Counts them anew: when a page shows that tells the number, and after goods were added. */
export async function getGoodsSkuCount() {
  const { data } = await $http('order.goodsSkuCount')
  purchaseBadge.value = purchaseCount(data.count)
  setTabBadge(3, purchaseBadge.value)
}
