import { useExtStore } from '@/norvane-df/store'
import { $tools } from '@/norvane-df/utils/tools'

/** Opens a goods. Whoever comes back finds the list as it was. */
export function openGoods(goodsId: number) {
  useExtStore().STE_REFRESH(false)
  $tools.routerTo(`/pages/module/commodity/goods-detail?id=${goodsId}`)
}
