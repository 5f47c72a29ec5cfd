import dayjs from 'dayjs'
import { buyerState, type Buyer } from '../buyer'
import { day, now } from '../clock'
import { formerGoods, goods } from '../seed/catalogue'
import { formerShops, shops } from '../seed/shops'
import { draw, shuffled } from '../seed/shuffle'

/** A new buyer has never seen anything. The first one has looked around for a year. */
const countFor = ({ id, hasPast }: Buyer, few: number, many: number) =>
  !hasPast ? 0 : id === 1001 ? many : few

/** That a buyer has kept a goods, or looked at it. */
export interface Footprint {
  id: number
  goodsId: number
  time: number
}

const everything = [...goods, ...formerGoods]

/** What a buyer has kept, by the id of the goods. Some can't be bought any more, one of the latest among them. */
export const favouriteGoods = buyerState('favouriteGoods', buyer => {
  const [gone] = formerGoods
  const chosen = shuffled(everything, ({ goodsId }) => goodsId, buyer.id + 1).filter(item => item !== gone)
  chosen.splice(3, 0, gone)
  const time = now(buyer.world)
  return new Map(
    chosen
      .slice(0, countFor(buyer, 14, 300))
      .map(({ goodsId }, age): [number, Footprint] => [
        goodsId,
        { id: buyer.world.nextId(), goodsId, time: time - age * day },
      ]),
  )
})

/** What a buyer has looked at, the latest first. */
export const views = buyerState('viewedGoods', buyer => {
  const chosen = shuffled(everything, ({ goodsId }) => goodsId, buyer.id + 2)
  const time = now(buyer.world)
  return chosen.slice(0, countFor(buyer, 10, 150)).map(({ goodsId }, index): Footprint => ({
    id: buyer.world.nextId(),
    goodsId,
    time: time - Math.floor(index / 2.5) * day - (draw(goodsId) % 1000),
  }))
})

export const addView = (buyer: Buyer, goodsId: number) =>
  addLatest(views(buyer), { id: buyer.world.nextId(), goodsId, time: now(buyer.world) })

/** A goods that is looked at again on the same day stands on the list once. */
export function addLatest<View extends Pick<Footprint, 'goodsId' | 'time'>>(list: View[], view: View) {
  const { goodsId, time } = view
  const earlier = list.findIndex(other => other.goodsId === goodsId && dayjs(other.time).isSame(time, 'day'))
  if (earlier >= 0) list.splice(earlier, 1)
  list.unshift(view)
}

/** The ids of the shops that a buyer follows, the latest first. Some have closed. */
export const followedShops = buyerState('followedShops', buyer => {
  const chosen = shuffled(shops, shop => shop.id, buyer.id).slice(0, countFor(buyer, 7, 24))
  if (chosen.length) chosen.splice(2, 0, ...formerShops)
  return new Set(chosen.map(shop => shop.id))
})

export function followShop(buyer: Buyer, id: number) {
  const list = followedShops(buyer)
  const earlier = [...list]
  list.clear()
  for (const shopId of [id, ...earlier]) list.add(shopId)
}
