import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import type { DynamicLink } from '@/api/records/link'
import { manifest } from '@/manifest'
import { useExtStore, useUserStore } from '@/norvane-df/store'
import { currentPage, events, isNavigating, relaunch } from '@/shell'
import { feedback } from '@/shell/feedback'
import { setManifest } from '@/shell/table'
import { navigateTo } from './dynamic-link'

const home = '/pages/module/index/index'
const notFound = '/norvane-df/pages/404'

beforeEach(async () => {
  setActivePinia(createPinia())
  setManifest({ ...manifest, componentAt: async () => ({ default: {} }) })
  await relaunch(home, { force: true })
})

const inApp = { target: 'app', objectId: 12, title: '锤子&钳子=100%' }

const opened = () => ({
  path: currentPage()!.row.path.replace('/pages/module/', ''),
  query: currentPage()!.query,
})

test.each<[string, string, Record<string, string>?, Partial<DynamicLink>?]>([
  ['goods', 'commodity/goods-detail', { id: '12' }],
  ['secondary_classify', 'recommend/search-result', { goodsCategoryId: '12', name: inApp.title }],
  ['third_classify', 'recommend/search-result', { goodsCategoryId: '12', name: inApp.title }],
  ['shop', 'shop/index', { id: '12' }],
  ['new_user', 'newuser/exclusive'],
  ['coupon_center', 'activity/collection/couponCenter'],
  ['recommend_gift', 'newuser/prefecture'],
  ['seckill_activity', 'recommend/seckill'],
  ['goods_collection', 'activity/collection/goods', { activityId: '12' }],
  ['comprehensive_market_page', 'activity/collection/compositeMarket', { activityId: '12' }],
  ['lower_goods', 'activity/depreciate'],
  ['new_goods', 'activity/newArrival'],
  ['special_goods', 'preferential/index'],
  ['good_goods', 'activity/collection/findGoods'],
  ['shop_collection', 'activity/collection/shops', { activityId: '12' }],
  [
    'sys_activity',
    'systemactivity/activity',
    { activityId: '12', sourceType: 'hotSearch', id: '9', name: '满100减5', itemId: '3' },
    { sourceType: 'hotSearch', id: 9, activityName: '满100减5', itemId: 3 },
  ],
  ['activity_progress', 'me/activeprocess/activeprocess'],
  ['client_raffle', 'raffle/index'],
  ['direct_factory', 'factoryDelivery/index'],
  [
    'goods',
    '/norvane-df/pages/webview',
    { webviewPath: 'https://a.cn/?b=1&c=2' },
    { target: 'H5', link: 'https://a.cn/?b=1&c=2' },
  ],
  ['goods', 'shop/index', { id: '7' }, { target: 'h5', link: '/pages/module/shop/index?id=7' }],
  [
    'goods',
    'shop/index',
    { id: '7' },
    { target: 'H5', link: `${location.origin}/#/pages/module/shop/index?id=7` },
  ],
  ['goods', notFound, {}, { target: '' }],
  ['', notFound],
  ['toString', notFound],
])('a link of type "%s" opens %s', async (classify, path, query = {}, more = {}) => {
  navigateTo({ ...inApp, classify, ...more })
  await vi.waitFor(() => expect(opened()).toEqual({ path, query }))
})

test('a missing link opens the not-found page', async () => {
  navigateTo(undefined)
  await vi.waitFor(() => expect(opened().path).toBe(notFound))
})

test('some links open no page', async () => {
  const live = vi.fn<() => void>()
  onTestFinished(events.on('liveHasPopup', live))
  const ext = useExtStore()

  navigateTo({ ...inApp, classify: 'mkt_live' })
  expect(live).toHaveBeenCalledWith(true)
  for (const classify of ['primary_classify', 'local']) {
    navigateTo({ ...inApp, classify })
    expect(ext.navigator).toMatchObject({ classify, objectId: 12 })
  }

  ext.$reset()
  for (const objectId of [0, '0', '']) {
    feedback.notice = undefined
    navigateTo({ ...inApp, classify: 'local', objectId })
    expect(feedback.notice).toMatchObject({ title: '敬请关注', icon: 'error' })
    expect(ext.navigator).toBeNull()
  }
  navigateTo({ ...inApp, classify: 'goods', target: 'h5', link: '' })
  expect(isNavigating()).toBe(false)
})

test('the second-hand market needs its role', async () => {
  navigateTo({ ...inApp, classify: 'second_hand_market' })
  expect(feedback.notice).toMatchObject({ title: '二手市场权限已停用', icon: 'none' })
  expect(isNavigating()).toBe(false)

  useUserStore().SET_ROLES(['secondhand'])
  navigateTo({ ...inApp, classify: 'second_hand_market' })
  await vi.waitFor(() => expect(opened().path).toBe('usedHome/index'))
})
