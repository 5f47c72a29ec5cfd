/*
 * Picks a category in two taps, 电动工具 before 切割打磨, each by its exact text.
 */
import type { Stop } from '../stops'

export const stops: Stop[] = [
  {
    path: '/pages/module/factoryDelivery/index',
    showing: 'a category',
    async show(page) {
      await page.getByText('电动工具', { exact: true }).tap()
      await page.getByText('切割打磨', { exact: true }).tap()
    },
  },
]
