import type { Buyer } from '../buyer'
import { follows } from './follows'
import { allListings, listings } from './listings'
import { abandonOrder, may, receiveOrder } from './orderLife'
import { usedOrdersOf } from './orders'

/** Takes somebody whose account ends out of the market, with his goods and follows. His sellers get their money. */
export function leaveMarket(buyer: Buyer) {
  const { world, id } = buyer
  const bought = usedOrdersOf(buyer, 'bought')
  for (const order of bought) if (may(order, 'receive')) receiveOrder(world, order)
  for (const order of [...bought, ...usedOrdersOf(buyer, 'sold')]) abandonOrder(world, order)
  for (const { goodsId, sellerId } of allListings(world)) if (sellerId === id) listings(world).delete(goodsId)
  const others = follows(world).filter(({ fan, seller }) => fan !== id && seller !== id)
  follows(world).splice(0, Infinity, ...others)
}
