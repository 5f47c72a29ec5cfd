import type { Id } from '@/api'
import { isSet } from '@/api/codes'
import { $http } from '@/norvane-df/request'
import { onlyOnce } from './onlyOnce'

interface Following {
  sellerId: Id
  follows: boolean
}

/** Has the buyer follow a shop, or cease to. */
export const followShop = onlyOnce({
  async send({ sellerId, follows }: Following) {
    if (follows) await $http('index.addSellerCollection', { sellerId })
    else await $http('index.removeCollection', {}, {}, [sellerId])
    return true
  },
  async find({ sellerId, follows }) {
    const { data } = await $http('index.ifCollectShop', { sellerId })
    return isSet(data) === follows || undefined
  },
  nameOf: ({ sellerId, follows }) => `${sellerId} ${follows}`,
})
