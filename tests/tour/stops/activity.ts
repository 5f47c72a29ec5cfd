/*
 * Lists the stops for the activity pages: collections of goods and of shops, a market with its
 * streets, and a brand search. The collections take their ids from the seeds, so these follow a
 * change there, while market 601 and street 6011 are written out by hand.
 */
import { goodsCollections, shopCollections } from '../../../sandbox/seed/collections'
import type { Stop } from '../stops'

const largeMarket = { activityId: 601 }
const street = { comprehensiveId: 601, streetId: 6011, streetName: '手动工具街' }

export const stops: Stop[] = [
  { path: '/pages/module/activity/collection/goods', query: { activityId: goodsCollections[0].id } },
  { path: '/pages/module/activity/collection/shops', query: { activityId: shopCollections[0].id } },
  { path: '/pages/module/activity/collection/compositeMarket', query: largeMarket },
  {
    path: '/pages/module/activity/collection/compositeMarket',
    showing: 'all streets',
    query: largeMarket,
    async show(page) {
      // Only the page on top is scrolled, down to 900 pixels, before the button in the sticky bar
      // is tapped.
      await page.locator('.page:not(.covered) .scroller').evaluate(area => area.scrollTo(0, 900))
      await page.locator('.sticky-bar').getByLabel('全部类目').tap()
    },
  },
  {
    path: '/pages/module/activity/collection/compositeMarket',
    showing: 'the filter',
    query: largeMarket,
    show: page => page.locator('.sort-bar').getByText('筛选').tap(),
  },
  { path: '/pages/module/activity/collection/brandSearch', query: largeMarket },
  { path: '/pages/module/activity/collection/street/index', query: { ...street, categoryId: 0 } },
  {
    path: '/pages/module/activity/collection/street/index',
    showing: 'a category',
    query: { ...street, categoryId: 10103 },
    // Limited to the sort bar, so the same word elsewhere on the page can't match.
    show: page => page.locator('.sort-bar').getByText('分类').tap(),
  },
]
