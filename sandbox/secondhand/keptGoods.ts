import { ListingStatus } from '../../src/api/records/secondhand'
import { addLatest } from '../account/favourites'
import { buyerState, type Buyer } from '../buyer'
import { day, now } from '../clock'
import { draw, shuffled } from '../seed/shuffle'
import type { Listing } from './listing'
import { allListings } from './listings'

/** That a buyer has made a goods his favourite, and at what price. */
interface KeptGoods {
  goodsId: number
  price: number
  time: number
}

/** Only the first buyer has looked around yet. Some of what he has seen can't be had any more. */
const seen = ({ id, world }: Buyer, count: number, salt: number) => {
  const ofOthers = allListings(world).filter(
    ({ sellerId, status }) => sellerId !== id && status !== ListingStatus.draft,
  )
  return id === 1001 ? shuffled(ofOthers, ({ goodsId }) => goodsId, salt).slice(0, count) : []
}

/** The favourites, by the id of the goods, the latest first. */
export const keptGoods = buyerState(
  'usedFavourites',
  (buyer): Map<number, KeptGoods> =>
    new Map(
      seen(buyer, 32, 1).map(({ goodsId, salePrice }, age) => {
        const price = draw(goodsId) % 3 ? salePrice : Math.ceil(salePrice * 1.15)
        return [goodsId, { goodsId, price, time: now(buyer.world) - age * day }]
      }),
    ),
)

export function keepGoods(buyer: Buyer, { goodsId, salePrice: price }: Listing) {
  const earlier = [...keptGoods(buyer)].filter(([id]) => id !== goodsId)
  const list = keptGoods(buyer)
  list.clear()
  list.set(goodsId, { goodsId, price, time: now(buyer.world) })
  for (const [id, kept] of earlier) list.set(id, kept)
}

/** What a buyer has looked at, the latest first. */
export const seenGoods = buyerState('usedViewed', (buyer): { goodsId: number; time: number }[] =>
  seen(buyer, 40, 2).map(({ goodsId }, index) => ({
    goodsId,
    time: now(buyer.world) - Math.floor(index / 4) * day,
  })),
)

export const addSeenGoods = (buyer: Buyer, goodsId: number) =>
  addLatest(seenGoods(buyer), { goodsId, time: now(buyer.world) })
