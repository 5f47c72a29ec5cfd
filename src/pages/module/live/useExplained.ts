import { ref } from 'vue'
import type { Id } from '@/api'
import type { LiveRoomGoods } from '@/api/records/live'
import { quietly } from '@/norvane-df/request'
import { onShow } from '@/shell'
import { useJoined } from '@/util/joined'
import { onlyLatest } from '@/util/onlyLatest'

/** The goods that the anchor of a show is explaining, until the buyer closes its card. */
export function useExplained(activityId: Id) {
  const explanationGood = ref<LiveRoomGoods>()
  const ask = onlyLatest(() => quietly('live.explanationGood', {}, {}, [activityId]))

  async function getExplanationGood() {
    const reply = activityId && (await ask())
    if (reply) explanationGood.value = reply.data?.goods?.[0]
  }

  function closeGood() {
    ask.forget()
    explanationGood.value = undefined
  }

  onShow(getExplanationGood)
  return { explanationGood, getExplanationGood: useJoined(getExplanationGood, 200), closeGood }
}
