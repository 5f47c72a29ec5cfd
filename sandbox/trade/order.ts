import dayjs from 'dayjs'
import type { AddressRecord } from '../../src/api/records/address'
import { PriceFlag } from '../../src/api/records/goodsDetail'
import { BuyerOrderStatus, OrderType, type SendGoodsWay } from '../../src/api/records/order'
import { serviceCentreOf } from '../account/shop'
import type { Buyer } from '../buyer'
import type { Goods } from '../seed/catalogue'
import type { Gift } from '../seed/gifts'
import { kelboToCents } from '../seed/kelboRules'
import type { ServiceCentre } from '../seed/serviceCentres'
import type { Shop } from '../seed/shops'
import type { Sku } from '../seed/specifications'
import { spread } from './cents'
import type { HeldCoupon } from './coupons'
import type { ShopSums, Sums } from './sums'

/** Some units of a specification, as it was when they were ordered. Amounts are in cents. */
export interface OrderLine {
  goods: Goods
  sku: Sku
  count: number
  /** Of one unit. */
  price: number
  /** Of all units, before anything is taken off the order. */
  amount: number
  /** What the buyer pays for them after all, and in how many Kelbo. */
  paid: number
  kelbo: number
  /** The units for which money has come back, and how much. */
  returned: number
  refunded: number
  /** It came with the order. */
  gift?: Gift
  /** The kind of activity price that it was bought at, and the quota that its units were counted under. */
  priceFlag?: PriceFlag
  quota?: { name: string; units: number }
  /** The cart that it was ordered from. */
  shoppingCartId?: number
}

/** What a factory's goods can be sent by. */
export type SendMethod = SendGoodsWay.logistics | SendGoodsWay.express

/** What happened to an order, in milliseconds. */
interface OrderTimes {
  created: number
  /** When Kelbo were used for it, if only after it was placed. */
  deducted?: number
  paid?: number
  shipped?: number
  received?: number
  cancelled?: number
}

export interface Parcel {
  /** The code on it, by which its receiver signs for it. */
  code: string
  isSigned: boolean
}

/** The parcels that an order is sent in. */
export const parcelsOf = ({ no }: ShopOrder, count: number): Parcel[] =>
  Array.from({ length: count }, (_, index) => ({ code: `PNO${no}${index + 1}`, isSigned: false }))

/** One shop's part of a big order. */
export interface ShopOrder {
  id: number
  no: string
  big: BigOrder
  shop: Shop
  status: BuyerOrderStatus
  type: OrderType
  /** The order that it was split off, or that one of another type comes from. */
  source?: ShopOrder
  isSplit: boolean
  lines: OrderLine[]
  sums: ShopSums
  /** How many are used to pay for it. */
  kelbo: number
  /** A key of the dictionary "fin_pay_mode". */
  payMode?: string
  /** The shop's own coupon and the market's, if it used them. */
  coupons: HeldCoupon[]
  /** Without one the service centre brings it. */
  sendMethod?: SendMethod
  note: string
  times: OrderTimes
  parcels: Parcel[]
  /** It has brought the buyer a draw in the lottery. */
  hasDraw: boolean
  /** It isn't sent while its money may go back. */
  isHeld: boolean
  cancelReason: string
  /** The ids of those who have deleted it from their lists. */
  deletedBy: number[]
}

/** What a buyer orders at once, of one shop or several. */
export interface BigOrder {
  id: number
  no: string
  buyer: Buyer
  created: number
  address: AddressRecord
  /** The buyer's when he ordered. */
  centre: ServiceCentre
  orders: ShopOrder[]
}

/** What of one shop is ordered. */
export interface OrderPart {
  shop: Shop
  lines: Omit<OrderLine, 'paid' | 'kelbo' | 'returned' | 'refunded'>[]
  sendMethod?: SendMethod
  note?: string
  coupon?: HeldCoupon
}

/** One piece that costs nothing. */
export const giftLine = (gift: Gift): OrderPart['lines'][number] => ({
  goods: gift.present,
  sku: gift.present.skus[0],
  count: 1,
  price: 0,
  amount: 0,
  gift,
})

interface Terms {
  created: number
  address: AddressRecord
  /** In the order of the parts. */
  sums: Sums
  kelbo?: number
  /** The market's. */
  coupon?: HeldCoupon
}

/** An order as it is just placed, with what is taken off it divided among its shops and their lines. */
export function newOrder(
  buyer: Buyer,
  parts: OrderPart[],
  { created, address, sums, kelbo = 0, coupon }: Terms,
): BigOrder {
  const day = dayjs(created).format('YYYYMMDD')
  const id = buyer.world.nextId()
  const centre = serviceCentreOf(buyer)
  const big: BigOrder = { id, no: `DD${day}${id}`, buyer, created, address, centre, orders: [] }
  const kelboOfShops = spread(
    kelbo,
    sums.shops.map(shop => shop.kelbo),
  )
  big.orders = parts.map((part, index): ShopOrder => {
    const orderId = buyer.world.nextId()
    const shopSums = sums.shops[index]
    return {
      id: orderId,
      no: `${day}${orderId}`,
      big,
      shop: part.shop,
      status: BuyerOrderStatus.unpaid,
      type: OrderType.ordinary,
      isSplit: false,
      lines: dividedAmong(part.lines, shopSums.payable - shopSums.freight, kelboOfShops[index]),
      sums: shopSums,
      kelbo: kelboOfShops[index],
      coupons: [part.coupon, coupon].filter(held => held !== undefined),
      sendMethod: part.sendMethod,
      note: part.note ?? '',
      times: { created },
      parcels: [],
      hasDraw: false,
      isHeld: false,
      cancelReason: '',
      deletedBy: [],
    }
  })
  return big
}

/** Takes more off orders that aren't paid yet: a coupon's worth in cents, and Kelbo. */
export function takeOff(orders: ShopOrder[], coupon: number, kelbo: number) {
  const left = () => orders.map(({ sums }) => sums.payable - sums.freight)
  const couponShares = spread(coupon, left())
  orders.forEach(({ sums }, index) => {
    sums.platformCoupon += couponShares[index]
    sums.payable -= couponShares[index]
  })
  const kelboShares = spread(kelboToCents(kelbo), left())
  const points = spread(kelbo, kelboShares)
  orders.forEach((order, index) => {
    const { sums } = order
    sums.kelbo += kelboShares[index]
    sums.payable -= kelboShares[index]
    order.kelbo += points[index]
    order.lines = dividedAmong(order.lines, sums.payable - sums.freight, order.kelbo)
  })
}

function dividedAmong(lines: OrderPart['lines'], paid: number, kelbo: number): OrderLine[] {
  const amounts = lines.map(({ amount }) => amount)
  const paidShares = spread(paid, amounts)
  const kelboShares = spread(kelbo, amounts)
  return lines.map((line, index) => ({
    ...line,
    paid: paidShares[index],
    kelbo: kelboShares[index],
    returned: 0,
    refunded: 0,
  }))
}

/** What was paid for some goods after all: without the money that has come back. */
export const spentOn = (lines: OrderLine[]) =>
  lines.reduce((sum, { paid, refunded }) => sum + paid - refunded, 0)

/** The points that an order brings once it has arrived: a share of what is paid for each line, without fractions. */
export const earnedBy = ({ lines }: ShopOrder) =>
  Math.floor(
    lines.reduce((sum, line) => sum + spentOn([line]) * Math.round(line.sku.kelboRatio * 100), 0) / 10_000,
  )

/** Whether some units are all that the buyer has ordered. Gifts don't count. */
export const isWhole = ({ lines }: ShopOrder, countOf: (line: OrderLine) => number) =>
  lines.every(line => line.gift || countOf(line) >= line.count)
