import type { SecondhandOrderStatus } from '../../src/api/records/secondhand'
import { day, hour, minute, now } from '../clock'
import type { World } from '../world'
import { homeOf } from './addresses'
import { isOnSale, isSold, type Listing } from './listing'
import { allListings } from './listings'
import { newOrder, parcelOf, type UsedOrder, type UsedOrderTimes } from './order'
import { fans, findPerson } from './people'
import { formerListing } from './seededListings'

/** The buyers of the sandbox who sell. Each has bought and sold so many things in every state. */
const sellers = [1001, 1002]
const perState = 12

/** How long ago something happened to the orders in a state, by their places. The latest come first. */
const ages: Record<SecondhandOrderStatus, (place: number) => UsedOrderTimes> = {
  wait_pay: place => ({ created: (place * 50 + 4) * minute }),
  wait_delivery: place => ({ created: place * day + 5 * hour, paid: place * day + 4 * hour }),
  wait_sign: place => ({
    created: (place + 2) * day + 5 * hour,
    paid: (place + 2) * day + 4 * hour,
    shipped: (place + 1) * day,
  }),
  finished: place => ({
    created: (place * 20 + 9) * day + hour,
    paid: (place * 20 + 9) * day,
    shipped: (place * 20 + 8) * day,
    received: (place * 20 + 5) * day,
  }),
  canceled: place => ({ created: (place * 9 + 2) * day, closed: (place * 9 + 1.5) * day }),
}

const states = Object.keys(ages) as SecondhandOrderStatus[]
const wasPaid = (status: SecondhandOrderStatus) => status !== 'wait_pay' && status !== 'canceled'

/** The orders with which the market begins. */
export function seededOrders(world: World): UsedOrder[] {
  const time = now(world)
  const soldOut = allListings(world).filter(isSold)
  let formerOnes = 0

  /** Much of what has been paid for is sold out by now, or its seller has deleted it since. */
  function goodsOf(isSeller: (id: number) => boolean, status: SecondhandOrderStatus, place: number): Listing {
    const isTheirs = ({ sellerId }: Listing) => isSeller(sellerId)
    if (!wasPaid(status) || place % 3 === 0) {
      const onSale = allListings(world).filter(listing => isOnSale(listing) && isTheirs(listing))
      return onSale[(place + 5 * states.indexOf(status)) % onSale.length]
    }
    const last = soldOut.find(isTheirs)
    if (!last) return formerListing(time, formerOnes++)
    soldOut.splice(soldOut.indexOf(last), 1)
    return last
  }

  function seeded(goods: Listing, buyerId: number, status: SecondhandOrderStatus, place: number): UsedOrder {
    const times = ages[status](place)
    for (const [what, age] of Object.entries(times)) times[what as keyof UsedOrderTimes] = time - age
    const address = homeOf(findPerson(world, buyerId)!)
    const order = newOrder(world, goods, { buyerId, count: 1, address, status, times })
    if (times.shipped) order.logistics = parcelOf(order)
    return order
  }

  return states.flatMap(status =>
    sellers.flatMap((id, index) =>
      Array.from({ length: perState }, (_, place) => {
        const sold = goodsOf(seller => seller === id, status, place)
        const bought = goodsOf(seller => !sellers.includes(seller), status, place)
        const buyerId = place ? fans[place].id : sellers[1 - index]
        return [seeded({ ...sold, sellerId: id }, buyerId, status, place), seeded(bought, id, status, place)]
      }).flat(),
    ),
  )
}
