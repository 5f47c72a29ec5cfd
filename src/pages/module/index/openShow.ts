/*
 * Asks the back end for the present state of a show and opens the page that fits it. The seller
 * goes into the store first, so he is there when the next page opens. A state outside the three
 * cases opens nothing.
 */
import { is } from '@/api/codes'
import { LiveStatus, type LiveActivityRow } from '@/api/records/live'
import { IMG_URL } from '@/env'
import { $http } from '@/norvane-df/request'
import { router } from '@/norvane-df/router'
import { useExtStore } from '@/norvane-df/store'
import { notePlace } from '@/shell'

/**
 * Opens a live show of the list where it belongs by now, if that is still `wanted`: it may have begun or ended since the
 * list was loaded.
 */
export async function openShow(row: LiveActivityRow, wanted: () => boolean) {
  const { activityId, activityBeginDate, activityDescription, foretellFlag, sellerName } = row
  // An empty address falls back to the default picture as well, which `??` wouldn't do.
  const avatar = row.sellerImageUrl || `${IMG_URL}/static/module/sellerDefaultAvatar.png`
  useExtStore().STE_LIVE_SELLERINFO({
    sellerImageUrl: avatar,
    sellerName,
    activityId,
    activityBeginDate,
    foretellFlag,
  })
  // Taken before the request, so that the check after it can tell whether the buyer has moved on
  // meanwhile.
  const isHere = notePlace()
  const now = await $http('live.beforeLiveStatus', {}, {}, [activityId])
  if (!isHere() || !wanted()) return
  if (is(now.status, LiveStatus.running, LiveStatus.paused)) return router.push('/pages/module/live/live')
  if (is(now.status, LiveStatus.ended))
    return router.push({ path: '/pages/module/live/end', query: { avatar } })
  if (is(now.status, LiveStatus.notStarted))
    return router.push({
      path: '/pages/module/live/forecast',
      query: {
        avatar,
        activityBeginDate: now.activityBeginDate ?? activityBeginDate,
        countDownSeconds: now.countDownSeconds,
        activityDescription,
        activityId,
      },
    })
}
