import { isSameId } from '@/api/codes'
import type { LiveRoomGoods, LiveSku } from '@/api/records/live'

/** The same goods with the stock that its specifications have now. Of those that are left out nothing new is known. */
export const withStock = (
  goods: LiveRoomGoods,
  fresh: Pick<LiveSku, 'skuId' | 'activityStock'>[] = [],
): LiveRoomGoods => ({
  ...goods,
  goodsSkuList: goods.goodsSkuList.map(sku => ({
    ...sku,
    activityStock: fresh.find(({ skuId }) => isSameId(skuId, sku.skuId))?.activityStock ?? sku.activityStock,
  })),
})
