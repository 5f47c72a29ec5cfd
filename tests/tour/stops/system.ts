/*
 * Opens a business tip, the collection while it is edited, the security filter and the notice of
 * an update.
 */
import { businessTips } from '../../../sandbox/seed/businessTips'
import type { Stop } from '../stops'

export const stops: Stop[] = [
  { path: '/pages/module/system/business-sense-detail', query: { id: businessTips[0].id } },
  {
    path: '/pages/module/system/myCollection',
    showing: 'goods to delete',
    query: { tableIss: 1 },
    show: page => page.getByText('编辑').tap(),
  },
  {
    path: '/pages/system/security',
    showing: 'the filter',
    show: page => page.getByText('筛选').tap(),
  },
  {
    path: '/pages/system/system',
    showing: 'the news of a new version',
    // Announced before the page opens, so that 点击更新 is there to tap.
    prepare: sandbox => sandbox.announceUpdate({ version: '1.8.0' }),
    show: page => page.getByText('点击更新').tap(),
  },
]
