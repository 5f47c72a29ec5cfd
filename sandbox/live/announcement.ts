import { LiveStatus } from '../../src/api/records/live'
import { personPicture } from '../pictures'
import type { World } from '../world'
import { beginOf, liveShows } from './shows'

/** Where the shared page of a show leads that hasn't begun: its room would be empty. */
export function announcement(world: World, { pathname, searchParams }: URL): string | undefined {
  if (!pathname.endsWith('/live.html')) return
  const show = liveShows(world).find(({ activityId }) => activityId === Number(searchParams.get('id')))
  if (show?.status !== LiveStatus.notStarted) return
  const values = new URLSearchParams({
    activityId: `${show.activityId}`,
    avatar: personPicture(show.anchor),
    activityBeginDate: beginOf(world, show),
    activityDescription: show.description,
  })
  // The app takes a "+" for what it is.
  return `/#/pages/module/live/forecast?${`${values}`.replaceAll('+', '%20')}`
}
