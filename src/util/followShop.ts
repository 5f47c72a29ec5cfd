import { isSet } from '@/api/codes'
import { $http } from '@/norvane-df/request'
import { turnOnce } from './turnOnce'

/** Has the buyer follow a shop, or cease to. */
export const followShop = turnOnce(
  (sellerId, follows) =>
    follows
      ? $http('index.addSellerCollection', { sellerId })
      : $http('index.removeCollection', {}, {}, [sellerId]),
  async sellerId => isSet((await $http('index.ifCollectShop', { sellerId })).data),
)
