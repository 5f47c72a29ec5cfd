import type { Id } from '@/api'
import { pushPage } from '@/shell'

/** Opens a goods of the second-hand market, above another one, too. */
export const openUsedGoods = (goodsId: Id) =>
  void pushPage({ path: '/pages/module/usedGoodsDetail/index', query: { goodsId } })
