/*
 * Lists two visits to the activity page, each with a query built from a seeded activity, the
 * second of them for its shops.
 */
import { systemActivities } from '../../../sandbox/seed/collections'
import type { Stop } from '../stops'

/** A system activity, as a banner leads to it. */
const activity = (place: number) => {
  const { id, name } = systemActivities[place]
  return { activityId: id, sourceType: 'banner', id, name, itemId: id }
}

export const stops: Stop[] = [
  { path: '/pages/module/systemactivity/activity', query: activity(0) },
  { path: '/pages/module/systemactivity/activity', showing: 'shops', query: activity(2) },
]
