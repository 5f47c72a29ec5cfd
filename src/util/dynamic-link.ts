import type { DynamicLink } from '@/api/records/link'
import { useExtStore, useUserStore } from '@/norvane-df/store'
import { $tools } from '@/norvane-df/utils/tools'
import { events, pushPage, showToast, type PagePath } from '@/shell'

type Follow = (link: DynamicLink) => unknown

/** Opens a page with values that are read from the link. */
const page =
  (path: PagePath, query: (link: DynamicLink) => Record<string, unknown> = () => ({})): Follow =>
  link =>
    pushPage({ path, query: query(link) })

const byId = ({ objectId }: DynamicLink) => ({ id: objectId })
const byActivity = ({ objectId }: DynamicLink) => ({ activityId: objectId })

const category = page('/pages/module/recommend/search-result', ({ objectId, title }) => ({
  goodsCategoryId: objectId,
  name: title,
}))

const isSet = (id: DynamicLink['objectId']) => Boolean(id) && id !== '0'

/** The home page switches to the channel that the link names. */
const homeChannel: Follow = link => useExtStore().changeIndexNavigition(link)

/** What each link type leads to. */
const dynamicLinkTypes: Record<string, Follow> = {
  goods: page('/pages/module/commodity/goods-detail', byId),
  primary_classify: homeChannel,
  mkt_live: () => events.emit('liveHasPopup', true),
  secondary_classify: category,
  third_classify: category,
  local: link =>
    isSet(link.objectId) ? homeChannel(link) : showToast('敬请关注', { icon: 'error', duration: 2000 }),
  shop: page('/pages/module/shop/index', byId),
  new_user: page('/pages/module/newuser/exclusive'),
  coupon_center: page('/pages/module/activity/collection/couponCenter'),
  recommend_gift: page('/pages/module/newuser/prefecture'),
  seckill_activity: page('/pages/module/recommend/seckill'),
  goods_collection: page('/pages/module/activity/collection/goods', byActivity),
  comprehensive_market_page: page(
    '/pages/module/activity/collection/compositeMarket',
    ({ objectId, title }) => ({
      activityId: objectId,
      name: title,
    }),
  ),
  lower_goods: page('/pages/module/activity/depreciate', byActivity),
  new_goods: page('/pages/module/activity/newArrival'),
  special_goods: page('/pages/module/preferential/index'),
  good_goods: page('/pages/module/activity/collection/findGoods'),
  shop_collection: page('/pages/module/activity/collection/shops', byActivity),
  sys_activity: page(
    '/pages/module/systemactivity/activity',
    ({ objectId, sourceType, id, activityName, itemId }) => ({
      activityId: objectId,
      sourceType,
      id,
      name: activityName,
      itemId,
    }),
  ),
  activity_progress: page('/pages/module/me/activeprocess/activeprocess'),
  second_hand_market: link =>
    useUserStore().roles.includes('secondhand')
      ? page('/pages/module/usedHome/index')(link)
      : showToast('二手市场权限已停用', { duration: 2000 }),
  client_raffle: page('/pages/module/raffle/index'),
  direct_factory: page('/pages/module/factoryDelivery/index'),
}

/** Follows a link that the back end has attached to a picture, a navigation item or a word. */
export function navigateTo(link?: DynamicLink) {
  if (!link?.classify || !link.target) {
    console.warn('错误：参数未正确配置.', link)
    return openNotFound()
  }
  if (link.target.toUpperCase() === 'H5') {
    if (link.link) $tools.openLink(link.link)
  } else if (Object.hasOwn(dynamicLinkTypes, link.classify)) {
    dynamicLinkTypes[link.classify](link)
  } else {
    openNotFound()
  }
}

const openNotFound = () => void $tools.routerTo('/norvane-df/pages/404')
