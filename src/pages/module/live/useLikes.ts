import { ref } from 'vue'
import type { Id } from '@/api'
import { quietly } from '@/norvane-df/request'
import { getToken } from '@/norvane-df/token'
import { showToast } from '@/shell'
import { newOutbox } from '@/util/outbox'
import { liveDevice } from '@/util/useLiveMessages'
import type { RoomState } from './roomState'

/** The buyer's likes. They show at once, and are sent together when he has stopped for a second. */
export function useLikes(activityId: Id, state: RoomState) {
  const outbox = newOutbox()
  let count = 0
  let time: ReturnType<typeof setTimeout>
  /** How many he has given a moment ago. */
  const fresh = ref(0)

  function onGive() {
    count++
    state.likeCount++
    showToast(String(count))
    fresh.value++
    setTimeout(() => fresh.value--, 600)
    clearTimeout(time)
    // He may have left by then, and they count all the same.
    time = setTimeout(() => getToken() && outbox.send(send), 1000)
  }

  /** What doesn't arrive goes along with the next ones, so nobody needs to hear of it. */
  async function send() {
    if (!count) return
    const likeCount = count
    if (await quietly('live.sendLiveLike', { activityId, likeCount, ...liveDevice() })) count -= likeCount
  }

  return { fresh, onGive }
}
