import type { Id } from '@/api'
import { quietly } from '@/norvane-df/request'
import { usePage } from '@/shell'
import { useJoined } from '@/util/joined'
import { liveDevice } from '@/util/useLiveMessages'

/** Gives a function that reports ten seconds later that the buyer is watching, unless he looks at another page then. */
export function useWatchReport(id: Id) {
  const page = usePage()
  const report = () => quietly('live.saveReportData', { id, ...liveDevice() })
  return useJoined(() => page.shown && report(), 10_000)
}
