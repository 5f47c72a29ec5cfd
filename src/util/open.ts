import type { Id } from '@/api'
import type { SeenGoods } from '@/api/records/goods'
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
