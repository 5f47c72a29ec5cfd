import { buyerState } from './buyer'
import { goods } from './seed/catalogue'
import { shops } from './seed/shops'
import { shuffled } from './seed/shuffle'

/** The ids of some goods, other ones for each buyer. Who isn't approved yet has never seen any. */
const someGoods = (salt: number, count: number) =>
  buyerState(({ id, profile }) => {
    const chosen = shuffled(goods, ({ goodsId }) => goodsId, id + salt).slice(0, count)
    return new Set(profile.authenticationStatus === '3' ? chosen.map(({ goodsId }) => goodsId) : [])
  })

export const favouriteGoods = someGoods(1, 14)
export const boughtGoods = someGoods(2, 60)

export const followedShops = buyerState(({ id, profile }) => {
  const chosen = shuffled(shops, shop => shop.id, id).slice(0, 7)
  return new Set(profile.authenticationStatus === '3' ? chosen.map(shop => shop.id) : [])
})
