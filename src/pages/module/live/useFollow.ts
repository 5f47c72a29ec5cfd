import { ref } from 'vue'
import { isSet } from '@/api/codes'
import { quietly } from '@/norvane-df/request'
import { events } from '@/shell'
import { followShop } from '@/util/followShop'
import { orRenew } from '@/util/useActions'
import { useBusy } from '@/util/useBusy'
import type { RoomState } from './roomState'

/** Whether the buyer follows the shop whose show he watches, and the way to begin. */
export function useFollow(state: RoomState) {
  const isShop = ref(false)
  const { run } = useBusy()

  async function ifCollectShop() {
    const { sellerId } = state
    if (!sellerId) return
    const known = await quietly('index.ifCollectShop', { sellerId })
    if (known) isShop.value = isSet(known.data)
  }

  const tell = () => events.emit('shopFollowed', state.sellerId, isShop.value)

  /** Another phone may have been first. */
  async function lookAgain() {
    await ifCollectShop()
    tell()
    return isShop.value
  }

  const collection = () =>
    run(async () => {
      await orRenew(followShop(state.sellerId!, true), lookAgain)
      isShop.value = true
      tell()
    })

  return { isShop, ifCollectShop, collection }
}
