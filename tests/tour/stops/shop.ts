/*
 * Opens shops from the seeds: one with a reduction of goods, and one of the market for its
 * categories and activities.
 */
import { examples } from '../../../sandbox/seed/examples'
import { exampleShops } from '../../../sandbox/seed/shopTrees'
import type { Stop } from '../stops'

export const stops: Stop[] = [
  { path: '/pages/module/shop/index', query: { id: examples.reductionOfGoods.shop.id } },
  {
    path: '/pages/module/shop/index',
    showing: 'the categories',
    query: { id: exampleShops.ofMarket.id },
    // Looks for 分类 only among the shop's tabs.
    show: page => page.locator('.shop-tabs').getByText('分类').tap(),
  },
  {
    path: '/pages/module/shop/activityarea',
    query: { id: exampleShops.ofMarket.id, fullReduceFlag: 2 },
  },
]
