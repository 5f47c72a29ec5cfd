/*
 * Turns a link record into a page change or some other action. `navigateTo` refuses a link that
 * lacks `classify` or `target`, hands H5 targets to `$tools.openLink`, and looks up the rest in a
 * table by `classify`. An entry there is a plain path or a function of the link. A path, or a
 * target that the function returns, is pushed as a page; a function that returns nothing has done
 * its work itself. Types that the table doesn't have end at the 404 route.
 */
import type { DynamicLink } from '@/api/records/link'
import { router } from '@/norvane-df/router'
import { useExtStore, useUserStore } from '@/norvane-df/store'
import { $tools } from '@/norvane-df/utils/tools'
import { events, pushPage, showToast, type PlainPath, type Target } from '@/shell'

/**
 * Entries can use `objectId` unchecked, since `navigateTo` puts an empty text where a link has
 * none.
 */
type Link = DynamicLink & { objectId: string | number }

/** Gives the page that a link leads to, unless it does something else. */
type Follow = (link: Link) => Target | void

const category: Follow = ({ objectId: goodsCategoryId, title: name = '' }) => ({
  path: '/pages/module/recommend/search-result',
  query: { goodsCategoryId, name },
})

/** A link without an aim may say 0. */
const hasAim = ({ objectId: id }: Link) => Boolean(id) && id !== '0'

/** The home page switches to the channel that the link names. */
const homeChannel: Follow = link => void useExtStore().changeIndexNavigition(link)

/** What each link type leads to. */
const dynamicLinkTypes: Record<string, PlainPath | Follow> = {
  goods: ({ objectId: id }) => ({ path: '/pages/module/commodity/goods-detail', query: { id } }),
  primary_classify: homeChannel,
  mkt_live: () => events.emit('liveHasPopup', true),
  secondary_classify: category,
  third_classify: category,
  // An `objectId` of 0, '0' or '' gets the message, while 12 switches the channel.
  local: link =>
    hasAim(link) ? homeChannel(link) : showToast('敬请关注', { icon: 'error', duration: 2000 }),
  shop: ({ objectId: id }) => ({ path: '/pages/module/shop/index', query: { id } }),
  new_user: '/pages/module/newuser/exclusive',
  coupon_center: '/pages/module/activity/collection/couponCenter',
  recommend_gift: '/pages/module/newuser/prefecture',
  seckill_activity: '/pages/module/recommend/seckill',
  goods_collection: ({ objectId: activityId }) => ({
    path: '/pages/module/activity/collection/goods',
    query: { activityId },
  }),
  comprehensive_market_page: ({ objectId: activityId }) => ({
    path: '/pages/module/activity/collection/compositeMarket',
    query: { activityId },
  }),
  lower_goods: '/pages/module/activity/depreciate',
  new_goods: '/pages/module/activity/newArrival',
  special_goods: '/pages/module/preferential/index',
  good_goods: '/pages/module/activity/collection/findGoods',
  shop_collection: ({ objectId: activityId }) => ({
    path: '/pages/module/activity/collection/shops',
    query: { activityId },
  }),
  // `id` is the link's own here; its `objectId` goes along as `activityId`.
  sys_activity: ({ objectId: activityId, sourceType, id, activityName: name, itemId }) => ({
    path: '/pages/module/systemactivity/activity',
    query: { activityId, sourceType, id, name, itemId },
  }),
  activity_progress: '/pages/module/me/activeprocess/activeprocess',
  // The roles are read when the link is followed, so a change of them counts at once.
  second_hand_market: () =>
    useUserStore().roles.includes('secondhand')
      ? { path: '/pages/module/usedHome/index' }
      : showToast('二手市场权限已停用', { duration: 2000 }),
  client_raffle: '/pages/module/raffle/index',
  direct_factory: '/pages/module/factoryDelivery/index',
}

/** Follows a link that the back end has attached to a picture, a navigation item or a word. */
export function navigateTo(link?: DynamicLink) {
  if (!link?.classify || !link.target) {
    console.warn('错误：参数未正确配置.', link)
    return openNotFound()
  }
  // Such a link needs a `classify` to get here, but that isn't looked up.
  if (link.target.toUpperCase() === 'H5') {
    if (link.link) $tools.openLink(link.link)
  } else if (Object.hasOwn(dynamicLinkTypes, link.classify)) {
    // Because of the check for an own key, a `classify` like 'toString' isn't found on the
    // prototype.
    const follow = dynamicLinkTypes[link.classify]
    const page = typeof follow === 'string' ? follow : follow({ ...link, objectId: link.objectId ?? '' })
    if (page) void pushPage(page)
  } else {
    openNotFound()
  }
}

/**
 * A constant isn't hoisted: `navigateTo` may use it because it is called after the module has been
 * evaluated.
 */
const openNotFound = () => void router.push({ name: '404' })
