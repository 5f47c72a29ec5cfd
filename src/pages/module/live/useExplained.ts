import { ref } from 'vue'
import type { Id } from '@/api'
import type { LiveRoomGoods } from '@/api/records/live'
import { $http } from '@/norvane-df/request'
import { onShow } from '@/shell'
import { useJoined } from '@/util/useJoined'

/** The goods that the anchor of a show is explaining, until the buyer closes its card. */
export function useExplained(activityId: Id) {
  const explanationGood = ref<LiveRoomGoods>()
  /** Number of the latest wish; what was asked before that doesn't count. */
  let latest = 0

  async function getExplanationGood() {
    if (!activityId) return
    const mine = ++latest
    const { data } = await $http('live.explanationGood', {}, {}, [activityId])
    if (mine === latest) explanationGood.value = data?.goods?.[0]
  }

  function closeGood() {
    latest++
    explanationGood.value = undefined
  }

  onShow(getExplanationGood)
  return { explanationGood, getExplanationGood: useJoined(getExplanationGood, 200), closeGood }
}
