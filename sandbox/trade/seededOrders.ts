/*
 * Builds a buyer's past orders from the buyer's id and each order's age, so that the same choices
 * come out at every run. seedOrders makes one big order per age: seededOrder picks the shops,
 * partOf and lineOf fill them with goods and gifts, sumUp adds the amounts up, and newOrder joins
 * it all. bringTo then takes each shop's order through its life to the status that statusAt gives.
 * derive comes last, because it links orders to older ones that must exist by then.
 */
import { PriceFlag } from '../../src/api/records/goodsDetail'
import { BuyerOrderStatus, OrderType, SendGoodsWay } from '../../src/api/records/order'
import { SellerType } from '../../src/api/records/seller'
import { addressesOf } from '../account/addresses'
import type { Buyer } from '../buyer'
import { day, hour, minute, now } from '../clock'
import { goods, type Goods } from '../seed/catalogue'
import { kelboToCents, mostKelboOf } from '../seed/kelboRules'
import { promotionPrice } from '../seed/promotions'
import { largeShops, wholesaler, type Shop } from '../seed/shops'
import { draw, someOf } from '../seed/shuffle'
import { toCents } from './cents'
import { freightOf } from './freight'
import { giftLine, newOrder, parcelsOf, type BigOrder, type OrderPart, type ShopOrder } from './order'
import { expectPayment, expectReceipt, expectShipment } from './orderLife'
import { giftsFor, reductionFor } from './shopOffers'
import { sumUp } from './sums'

/** How many orders buyers have placed before the sandbox's first day. All others are new customers. */
const counts: Record<number, number> = { 1001: 220, 1004: 20, 1005: 4 }

/** A year of orders, the newest first. They look as if a shopkeeper had placed them, and are the same at every start. */
export function seedOrders(buyer: Buyer): BigOrder[] {
  // The index is the age, 0 being the newest. A buyer without an entry in counts gets an empty
  // list.
  const orders = Array.from({ length: counts[buyer.id] ?? 0 }, (_, age) => seededOrder(buyer, age))
  derive(orders)
  return orders
}

const usualShops = [wholesaler, ...largeShops]
/** A village shop buys what it sells every day, not what costs a fortune by the pack. */
const isUsual = ({ skus }: Goods) => skus.every(sku => sku.shopPrice * sku.startWholesale < 250)
/**
 * The shop objects themselves are the keys. One costly specification keeps a goods out: a pack of
 * 20 at 12 yuan comes to 240 and passes, at 13 yuan to 260 and doesn't.
 */
const usualGoods = new Map(
  usualShops.map(shop => [shop, goods.filter(item => item.shop === shop && isUsual(item))]),
)

function seededOrder(buyer: Buyer, age: number): BigOrder {
  // Seeds of different buyers can't meet as long as nobody has more than 1000 orders: age 5 of
  // buyer 1001 gives 1001005.
  const seed = buyer.id * 1000 + age
  // Ages 0 to 2 lie 1, 4 and 7 hours back. From age 3 on it is 40 hours per step: age 3 is five
  // days old, and age 219, the last of 220, exactly 365 days.
  const created = now(buyer.world) - (age < 3 ? hour * (1 + 3 * age) : 40 * hour * age)
  const address = addressesOf(buyer)[0]
  const shops = someOf(usualShops, 1 + (draw(seed) % 3), seed)
  const parts = shops.map(shop => partOf(shop, seed))
  const goodsAmount = parts.flatMap(({ lines }) => lines).reduce((sum, { amount }) => sum + amount, 0)
  // Odd ages pay partly in kelbo, 80 to 239 of them or what mostKelboOf allows. The platform
  // coupon below goes to ages 1, 7, 13 and so on, which are odd as well, so these orders combine
  // both deductions.
  const kelbo = age % 2 ? Math.min(80 + (draw(seed, 1) % 160), mostKelboOf(goodsAmount)) : 0
  const sums = sumUp(
    parts.map(({ shop, lines, sendMethod }) => ({
      goods: lines.reduce((sum, { amount }) => sum + amount, 0),
      reduction: toCents(reductionFor(shop, lines)?.subtractAmount),
      shopCoupon: 0,
      freight:
        sendMethod === SendGoodsWay.express ? freightOf(weightOf(lines), address.addressProvinceId) : 0,
    })),
    { platformCoupon: age % 6 === 1 ? 500 : 0, kelbo: kelboToCents(kelbo) },
  )
  const big = newOrder(buyer, parts, { created, address, sums, kelbo })
  big.orders.forEach((order, index) => bringTo(order, statusAt(age, index, seed), age % 5 === 1 ? 2 : 1))
  return big
}

const weightOf = (lines: OrderPart['lines']) =>
  lines.reduce((sum, { sku, count }) => sum + sku.weight * count, 0)

function partOf(shop: Shop, seed: number): OrderPart {
  const chosen = someOf(usualGoods.get(shop)!, 1 + (draw(seed, 2) % 4), seed)
  const lines = chosen.map(item => lineOf(item, seed))
  // Worked out from the bought lines alone, so a gift can't earn another gift.
  const presents = giftsFor(shop, lines).map(giftLine)
  return {
    shop,
    lines: [...lines, ...presents],
    sendMethod: shop.sellerType === SellerType.factory ? SendGoodsWay.express : undefined,
  }
}

function lineOf(item: Goods, seed: number): OrderPart['lines'][number] {
  const sku = item.skus[draw(seed, item.goodsId) % item.skus.length]
  // One to three whole packs: with a startWholesale of 12 the count is 12, 24 or 36.
  const count = sku.startWholesale * (1 + (draw(seed, item.goodsId + 1) % 3))
  const isInSale = draw(seed, item.goodsId + 2) % 8 === 0
  const regularPrice = toCents(sku.shopPrice)
  const price = isInSale ? toCents(promotionPrice(sku.shopPrice)) : regularPrice
  return {
    goods: item,
    sku,
    count,
    price,
    amount: price * count,
    priceFlag: isInSale ? [PriceFlag.flashSale, PriceFlag.live, PriceFlag.special][seed % 3] : undefined,
  }
}

const { unpaid, paid, shipped, cancelled, completed } = BuyerOrderStatus

/** The newest orders are under way, with shops that are faster than others; the rest has come to an end. */
function statusAt(age: number, index: number, seed: number): BuyerOrderStatus {
  if (age < 3) return unpaid
  // This draw leaves the index out, so a cancelled order is cancelled at all its shops.
  if (draw(seed, 3) % 10 === 0) return cancelled
  // A later shop is three steps ahead of the one before. At age 8 the first two shops stand at 8
  // and 11, both shipped, and a third at 14, completed.
  const progress = age + 3 * index
  return progress < 7 ? paid : progress < 14 ? shipped : completed
}

/** Lets an order have its past. */
function bringTo(order: ShopOrder, status: BuyerOrderStatus, parcels: number) {
  const { created } = order.times
  order.status = status
  if (status === unpaid) return expectPayment(order)
  if (status === cancelled) {
    order.times.cancelled = created + hour
    order.cancelReason = '不想要了'
    return
  }
  // Each status passes through the stages before it and returns at its own. The times set here are
  // already past, since orders younger than five days stay unpaid.
  order.payMode = order.id % 2 ? 'wechat' : 'alipay'
  order.times.paid = created + 10 * minute
  if (status === paid) return expectShipment(order, day)
  order.times.shipped = created + day
  order.parcels = parcelsOf(order, parcels)
  if (status === shipped) return expectReceipt(order)
  order.times.received = created + 4 * day
  for (const parcel of order.parcels) parcel.isSigned = true
}

/** Some orders come from others: what was missing, exchanged or repaired, and what was split off. */
function derive(orders: BigOrder[]) {
  // With the newest first, places 40 to 43 are older than 20 to 23, so a source precedes what is
  // derived from it. A count above 40 must be at least 44, or a source would be undefined.
  const [replenished, exchanged, repaired, split] = orders.slice(20, 24).map(big => big.orders[0])
  const sources = orders.slice(40, 44).map(big => big.orders[0])
  if (!sources.length) return
  Object.assign(replenished, { type: OrderType.replenishment, source: sources[0] })
  Object.assign(exchanged, { type: OrderType.exchange, source: sources[1] })
  Object.assign(repaired, { type: OrderType.repair, source: sources[2] })
  Object.assign(split, { isSplit: true, source: sources[3] })
}
