/*
 * Follows a search from typing to its results, and opens the feedback and the seckill categories.
 */
import type { Stop } from '../stops'

export const stops: Stop[] = [
  { path: '/pages/module/recommend/search-feedback', query: { searchWords: '冲击钻 20V 锂电' } },
  {
    path: '/pages/module/recommend/seckill',
    showing: 'the categories',
    show: page => page.locator('.search').getByText('分类').tap(),
  },
  {
    path: '/pages/module/recommend/search-input',
    showing: 'what somebody may be typing',
    // Filling the field without sending it is what brings up the suggestions.
    async show(page) {
      await page.getByLabel('搜索词').fill('螺丝')
      await page.locator('.association-words').waitFor()
    },
  },
  { path: '/pages/module/recommend/search-result', query: { words: '螺丝' } },
  {
    path: '/pages/module/recommend/search-result',
    showing: 'shops',
    query: { words: '罗丝' },
    // Waits for the first 进店 so that the shops themselves are there, not just their tab.
    async show(page) {
      await page.getByText('店铺', { exact: true }).tap()
      await page.getByText('进店').first().waitFor()
    },
  },
  {
    path: '/pages/module/recommend/search-result',
    showing: 'four columns of a category',
    query: { goodsCategoryId: 10100, name: '手动工具' },
    // Each label names the present layout, so the two taps lead from the list to two columns and
    // on to four.
    async show(page) {
      await page.getByLabel('列表，点击切换').tap()
      await page.getByLabel('两列，点击切换').tap()
    },
  },
  {
    path: '/pages/module/recommend/search-result',
    showing: 'no hits, and the regions',
    query: { words: '冰箱' },
    // Waits for the notice before opening 综合, so both are seen together.
    async show(page) {
      await page.getByText('抱歉，没有找到商品').waitFor()
      await page.getByText('综合', { exact: true }).tap()
    },
  },
]
