import { ref } from 'vue'
import type { Id } from '@/api'
import { isSameId } from '@/api/codes'
import type { LiveRoomGoods } from '@/api/records/live'
import { quietly } from '@/norvane-df/request'
import { onShow } from '@/shell'
import { useJoined } from '@/util/joined'
import { onlyLatest } from '@/util/onlyLatest'

/** The goods that the anchor of a show is explaining, until the buyer closes its card. */
export function useExplained(activityId: Id) {
  const explanationGood = ref<LiveRoomGoods>()
  const ask = onlyLatest(() => quietly('live.explanationGood', {}, {}, [activityId]))
  /** The goods whose card the buyer has closed. */
  let closed: Id | undefined

  async function getExplanationGood() {
    const reply = activityId && (await ask())
    if (reply) explanationGood.value = reply.data?.goods?.[0]
  }

  /** Messages may have been lost, but none that would have brought back a closed card. */
  async function renewExplained() {
    const reply = await ask()
    const goods = reply?.data?.goods?.[0]
    if (reply && (explanationGood.value || !isSameId(goods?.id, closed))) explanationGood.value = goods
  }

  /** The anchor explains nothing any more. */
  function closeGood() {
    ask.forget()
    closed = undefined
    explanationGood.value = undefined
  }

  function putAway() {
    const id = explanationGood.value?.id
    closeGood()
    closed = id
  }

  onShow(getExplanationGood)
  return {
    explanationGood,
    getExplanationGood: useJoined(getExplanationGood, 200),
    renewExplained,
    closeGood,
    putAway,
  }
}
