/*
 * Describes the counters on the buyer's own tab as two lists of plain entries, each joining a
 * label and the page it leads to with a function that fetches its number. Every entry makes its
 * own request when load is called and keeps no result, so calling it again counts anew. A rejected
 * request passes through load to the caller, who has to deal with it per entry.
 */
import type { Price } from '@/api/records/goods'
import { $http } from '@/norvane-df/request'
import type { PlainPath } from '@/shell'

/** A count on the buyer's own tab of the market. */
export interface Statistic {
  label: string
  icon?: string
  sign?: string
  path: PlainPath
  /**
   * Gives undefined when the reply carries no data, so whoever shows the number needs something to
   * fall back on.
   */
  load: () => Promise<Price | undefined>
}

export const userStatistics: Statistic[] = [
  {
    label: '收藏',
    path: '/pages/module/usedMine/enshrine',
    load: async () => (await $http('mineCounts.getFavoriteGoodsCounts')).data,
  },
  {
    label: '浏览',
    path: '/pages/module/usedMine/browse',
    load: async () => (await $http('mineCounts.getBrowseGoodsCounts')).data,
  },
  {
    label: '关注',
    path: '/pages/module/usedMine/follower',
    load: async () => (await $http('mineCounts.getFollowCounts')).data,
  },
  {
    label: '粉丝',
    path: '/pages/module/usedMine/fans',
    load: async () => (await $http('mineCounts.getFansCounts')).data,
  },
]

export const tradingStatistics: Statistic[] = [
  {
    label: '我发布的',
    icon: 'records-o',
    path: '/pages/module/usedReleaseGoods/goodsList',
    load: async () => (await $http('mineCounts.getReleaseGoodsCounts')).data,
  },
  {
    label: '我卖出的',
    icon: 'logistics',
    path: '/pages/module/usedSold/index',
    load: async () => (await $http('mineCounts.getSalesOrderCounts')).data,
  },
  {
    label: '我买到的',
    icon: 'bag-o',
    path: '/pages/module/usedBought/index',
    load: async () => (await $http('mineCounts.getBuyOrderCounts')).data,
  },
  {
    label: '我赚到的',
    icon: 'balance-o',
    sign: '￥',
    path: '/pages/module/usedProperty/index',
    // The reply is a whole account rather than a bare count, so one field is picked from it;
    // without an account the result is undefined.
    load: async () => (await $http('mineCounts.getFinAccount')).data?.totalIncome,
  },
]
