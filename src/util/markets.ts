import type { Id } from '@/api'
import { SearchMode } from '@/api/records/search'
import { router } from '@/norvane-df/router'
import { useExtStore } from '@/norvane-df/store'

/** The page of a comprehensive market. */
export const openMarket = (activityId: Id) =>
  void router.push({ path: '/pages/module/activity/collection/compositeMarket', query: { activityId } })

/** The page of a market's street, with the goods of one of its categories or of all. */
export const openStreet = (comprehensiveId: Id, streetId: Id, streetName: string, categoryId: Id = 0) =>
  void router.push({
    path: '/pages/module/activity/collection/street/index',
    query: { comprehensiveId, streetId, streetName, categoryId },
  })

/**
 * Searches for a brand within a market, or within a street of it. What the buyer searches for next is looked for there,
 * too.
 */
export function searchBrand(brand: string, comprehensiveId: Id, streetId: Id = '') {
  useExtStore().STE_COMPREHENSIVE({ comprehensiveId, streetId, searchMode: SearchMode.inMarket })
  const query = { comprehensiveId, streetId: streetId || undefined, brandList: brand }
  void router.push({ path: '/pages/module/recommend/search-result', query })
}
