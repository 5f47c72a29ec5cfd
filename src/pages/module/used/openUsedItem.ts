import { is } from '@/api/codes'
import { GoodsTempStatus, type SecondhandGoodsItem } from '@/api/records/secondhand'
import { router } from '@/norvane-df/router'
import { openUsedGoods } from './openUsedGoods'

/** Opens a goods that the user keeps or has ordered. Of one that has gone only `item` still tells. */
export const openUsedItem = (item: SecondhandGoodsItem) =>
  is(item.goodsTempStatus, GoodsTempStatus.invalid)
    ? void router.push({ path: '/pages/module/usedMine/failure', query: { item } })
    : openUsedGoods(item.goodsId)
