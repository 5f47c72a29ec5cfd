import type { Id } from '@/api'
import type { SeenGoods } from '@/api/records/goods'
import { useExtStore } from '@/norvane-df/store'
import { openGoods } from '@/util/open'

/** Opens a goods of the list. Whoever comes back finds that as it was. */
export function openListed(goodsId: Id, seen?: SeenGoods) {
  useExtStore().STE_REFRESH(false)
  openGoods(goodsId, {}, seen)
}
