import { buyerState, type Buyer } from './buyer'
import { day, now } from './clock'
import { formerGoods, goods } from './seed/catalogue'
import { shops } from './seed/shops'
import { draw, shuffled } from './seed/shuffle'
import { ordersOf } from './trade/orderBook'

/** Who isn't approved yet has never seen anything. The first buyer has looked around for a year. */
const countFor = ({ id, profile }: Buyer, few: number, many: number) =>
  profile.authenticationStatus !== '3' ? 0 : id === 1001 ? many : few

/** When a buyer has put each goods among the favourites, by its id. Some can't be bought any more. */
export const favouriteGoods = buyerState(buyer => {
  const chosen = shuffled([...goods, ...formerGoods], ({ goodsId }) => goodsId, buyer.id + 1)
  const time = now(buyer.world)
  return new Map(
    chosen.slice(0, countFor(buyer, 14, 300)).map(({ goodsId }, age) => [goodsId, time - age * day]),
  )
})

/** A look at a goods. */
interface View {
  id: number
  goodsId: number
  time: number
}

/** What a buyer has looked at, the latest first. */
export const views = buyerState(buyer => {
  const chosen = shuffled(goods, ({ goodsId }) => goodsId, buyer.id + 2)
  const time = now(buyer.world)
  return chosen.slice(0, countFor(buyer, 10, 150)).map(({ goodsId }, index): View => ({
    id: buyer.world.nextId(),
    goodsId,
    time: time - Math.floor(index / 2.5) * day - (draw(goodsId) % 1000),
  }))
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
