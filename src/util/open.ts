import type { Id } from '@/api'
import { router } from '@/norvane-df/router'
import { pushPage } from '@/shell'
import type { Search } from './searchReport'

/** Opens a goods, above another one, too. `search` is what has led to it. Some lists don't tell the id of theirs. */
export const openGoods = (id?: Id, search: Search = {}) =>
  void (id && pushPage({ path: '/pages/module/commodity/goods-detail', query: { id, ...search } }))

/** Opens a shop, unless it is in sight. */
export const openShop = (id?: Id) =>
  void (id && router.push({ path: '/pages/module/shop/index', query: { id } }))
