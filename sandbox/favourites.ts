import { buyerState, type Buyer } from './buyer'
import { goods } from './seed/catalogue'
import { shops } from './seed/shops'
import { shuffled } from './seed/shuffle'
import { ordersOf } from './trade/orderBook'

/** The ids of some goods, other ones for each buyer. Who isn't approved yet has never seen any. */
export const favouriteGoods = buyerState(({ id, profile }) => {
  const chosen = shuffled(goods, ({ goodsId }) => goodsId, id + 1).slice(0, 14)
  return new Set(profile.authenticationStatus === '3' ? chosen.map(({ goodsId }) => goodsId) : [])
})

/** The ids of all that a buyer has ever ordered. */
export const boughtGoods = (buyer: Buyer) =>
  new Set(
    ordersOf(buyer).flatMap(({ orders }) =>
      orders.flatMap(({ lines }) => lines.map(({ goods: { goodsId } }) => goodsId)),
    ),
  )

export const followedShops = buyerState(({ id, profile }) => {
  const chosen = shuffled(shops, shop => shop.id, id).slice(0, 7)
  return new Set(profile.authenticationStatus === '3' ? chosen.map(shop => shop.id) : [])
})
