import dayjs from 'dayjs'
import { is } from '../../src/api/codes'
import type { SecondhandAddress } from '../../src/api/records/address'
import { SendGoodsWay } from '../../src/api/records/order'
import type { SecondhandOrderStatus } from '../../src/api/records/secondhand'
import type { SecondhandLogistics } from '../../src/api/records/secondhandOrder'
import { now } from '../clock'
import { carriers } from '../records/mailing'
import { toCents } from '../trade/cents'
import type { World } from '../world'
import { coverOf, type Listing } from './listing'

/** What happened to an order, in milliseconds. */
export interface UsedOrderTimes {
  created: number
  paid?: number
  shipped?: number
  received?: number
  closed?: number
}

/** Some pieces of a used goods, as it was when somebody ordered them. Amounts are in cents. */
export interface UsedOrder {
  id: number
  no: string
  sellerId: number
  buyerId: number
  status: SecondhandOrderStatus
  goods: Pick<Listing, 'goodsId' | 'title' | 'goodsSpu' | 'media'>
  /** Of one piece. */
  price: number
  count: number
  freight: number
  /** What the buyer pays: all of this, or what the seller has asked instead. */
  payable: number
  address: SecondhandAddress
  times: UsedOrderTimes
  logistics?: SecondhandLogistics
  /** Who has deleted it from his list. */
  deletedBy: number[]
}

export const freightOf = ({ freightPaymentPrice }: Listing) => toCents(freightPaymentPrice)

/** An order as it is just placed. */
export function newOrder(
  world: World,
  listing: Listing,
  terms: Pick<UsedOrder, 'buyerId' | 'count' | 'address'> & Partial<Pick<UsedOrder, 'status' | 'times'>>,
): UsedOrder {
  const { goodsId, title, goodsSpu, media, sellerId, salePrice } = listing
  const id = world.nextId()
  const { times = { created: now(world) } } = terms
  const price = toCents(salePrice)
  const freight = freightOf(listing)
  return {
    status: 'wait_pay',
    ...terms,
    id,
    no: `ES${dayjs(times.created).format('YYYYMMDD')}${id}`,
    sellerId,
    goods: { goodsId, title, goodsSpu, media },
    price,
    freight,
    payable: price * terms.count + freight,
    times,
    deletedBy: [],
  }
}

/** How somebody sends an order who is no buyer of the sandbox. */
export function parcelOf({ id, goods }: UsedOrder): SecondhandLogistics {
  const sendGoodsWay = id % 2 ? SendGoodsWay.express : SendGoodsWay.logistics
  const { company, mobile } = carriers[sendGoodsWay]
  return {
    sendGoodsWay,
    logisticsCompanyNo: `ES${id}0086`,
    logisticsCompany: company,
    logisticsCompanyMobile: is(sendGoodsWay, SendGoodsWay.logistics) ? mobile : '',
    logisticsImgUrl: '',
    logisticsGoodsImgUrls: [coverOf(goods)].filter(Boolean),
  }
}
