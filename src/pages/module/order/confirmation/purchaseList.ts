import { router } from '@/norvane-df/router'
import { useExtStore } from '@/norvane-df/store'

/** Back to the purchase list as it now is, if need be at one of its goods. */
export function toPurchaseList(spuCode?: number) {
  useExtStore().STE_REFRESH(true)
  return router.replaceAll({
    path: '/pages/module/purchase/purchase_tabbar',
    query: { spuCode },
  })
}
