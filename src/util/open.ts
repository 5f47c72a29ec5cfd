import type { Id } from '@/api'
import { is } from '@/api/codes'
import type { SeenGoods } from '@/api/records/goods'
import { GoodsTempStatus, type SecondhandGoodsItem } from '@/api/records/secondhand'
import { router } from '@/norvane-df/router'
import { pushPage } from '@/shell'
import type { Search } from './searchReport'

/**
 * Opens a goods, above another one, too. `search` is what has led to it; what the buyer has `seen` of it stands there
 * until the goods has arrived. Some lists don't tell the id of theirs.
 */
export const openGoods = (id?: Id, search: Search = {}, seen?: SeenGoods) =>
  void (id && pushPage({ path: '/pages/module/commodity/goods-detail', query: { id, ...search, seen } }))

/** Opens a shop, unless it is in sight. */
export const openShop = (id?: Id) =>
  void (id && router.push({ path: '/pages/module/shop/index', query: { id } }))

/** Opens a goods of the second-hand market, above another one, too. */
export const openUsedGoods = (goodsId: Id) =>
  void pushPage({ path: '/pages/module/usedGoodsDetail/index', query: { goodsId } })

/** Opens what an order or the favourites hold of the second-hand market. Of what has gone only the list knows something. */
export const openUsedItem = (item: SecondhandGoodsItem) =>
  is(item.goodsTempStatus, GoodsTempStatus.invalid)
    ? void router.push({ path: '/pages/module/usedMine/failure', query: { item } })
    : openUsedGoods(item.goodsId)
