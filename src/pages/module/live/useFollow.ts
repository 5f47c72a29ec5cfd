import { ref } from 'vue'
import { isSet, numericId } from '@/api/codes'
import { $http } from '@/norvane-df/request'
import { events } from '@/shell'
import { useBusy } from '@/util/useBusy'
import type { RoomState } from './roomState'

/** Whether the buyer follows the shop whose show he watches, and the way to begin. */
export function useFollow(state: RoomState) {
  const isShop = ref(false)
  const { run } = useBusy()

  async function ifCollectShop() {
    const { sellerId } = state
    if (sellerId) isShop.value = isSet((await $http('index.ifCollectShop', { sellerId })).data)
  }

  const collection = () =>
    run(async () => {
      const { sellerId } = state
      // The answer may have got lost, and he follows it all the same.
      await $http('index.addSellerCollection', { sellerId }).finally(ifCollectShop)
      events.emit('shopFollowed', numericId(sellerId) as number, true)
    })

  return { isShop, ifCollectShop, collection }
}
