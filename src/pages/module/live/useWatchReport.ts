import type { Id } from '@/api'
import type { LiveDevice } from '@/api/records/live'
import { $http } from '@/norvane-df/request'
import { deviceId, usePage } from '@/shell'
import { useJoined } from '@/util/useJoined'

/** The phone as the calls of the live shows name it. */
export const liveDevice = (): LiveDevice => ({ deviceId: deviceId(), deviceType: 'web' })

/** Gives a function that reports ten seconds later that the buyer is watching, unless he looks at another page then. */
export function useWatchReport(id: Id) {
  const page = usePage()
  return useJoined(() => page.shown && $http('live.saveReportData', { id, ...liveDevice() }), 10_000)
}
