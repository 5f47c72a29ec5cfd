/*
 * Builds the record of a used-goods order that buyer and seller both read. The order supplies what
 * was fixed when it was placed, while names, avatars and the availability of the goods are looked
 * up anew. The time left to pay depends on the order's state as well as the clock: it is 0 as soon
 * as the order can't be paid any more.
 */
import dayjs from 'dayjs'
import type { SecondhandOrderStatus } from '../../src/api/records/secondhand'
import type { SecondhandOrder } from '../../src/api/records/secondhandOrder'
import { hour, now, writtenTime } from '../clock'
import { toYuan } from '../trade/cents'
import type { World } from '../world'
import { availabilityOf } from './goodsRecords'
import { coverOf } from './listing'
import { findListing } from './listings'
import type { UsedOrder } from './order'
import { may, payableUntil } from './orderLife'
import { findPerson } from './people'

/**
 * The type asks for a text for each status, so a new status doesn't compile until it has one here.
 */
const descriptions: Record<SecondhandOrderStatus, string> = {
  wait_pay: '等待买家付款',
  wait_delivery: '买家已付款，等待卖家发货',
  wait_sign: '卖家已发货，等待买家收货',
  finished: '交易完成',
  canceled: '订单已关闭',
}

/** The milliseconds that are left to pay an order. */
export const timeToPay = (world: World, order: UsedOrder) =>
  may(order, 'pay') ? Math.max(0, payableUntil(order) - now(world)) : 0

/** Nobody reckons in hundreds of minutes: the app counts only the last ones down. Until then it shows this. */
const deadline = (world: World, order: UsedOrder) =>
  timeToPay(world, order) > hour ? `将于${dayjs(payableUntil(order)).format('HH:mm')}自动关闭订单` : ''

/** An order as both sides see it. */
export function orderRecord(world: World, order: UsedOrder): SecondhandOrder {
  const { id, no, status, goods, price, count, freight, payable, address, times } = order
  const seller = findPerson(world, order.sellerId)
  const buyer = findPerson(world, order.buyerId)
  const ordered = {
    goodsId: goods.goodsId,
    goodsTitle: goods.title,
    goodsSpu: goods.goodsSpu,
    goodsImageUrl: coverOf(goods),
    goodsPrice: toYuan(price),
    goodsCount: count,
  }
  // Amounts are kept in cents and converted only here. Two pieces at 1250 with a freight of 600
  // give an orderAmount of 2500 and at first an orderRealAmount of 3100; a seller who changes the
  // price alters just the latter, so the parts needn't add up to it. For an order placed at 08:00
  // overTimeStr names 20:00 until 19:00, then it is empty.
  return {
    ...ordered,
    id,
    orderNo: no,
    orderStatus: status,
    orderStatusDescribution: descriptions[status],
    overTime: timeToPay(world, order),
    overTimeStr: deadline(world, order),
    orderGoodsInfoDto: { ...ordered, ...availabilityOf(findListing(world, goods.goodsId)) },
    orderAmount: toYuan(price * count),
    freightPaymentPrice: toYuan(freight),
    orderRealAmount: toYuan(payable),
    sellerName: seller?.name,
    sellerAvatarUrl: seller?.avatar,
    sellerMobile: seller?.mobile,
    buyerName: buyer?.name,
    buyerAvatarUrl: buyer?.avatar,
    buyerMobile: buyer?.mobile,
    receiveName: address.receiveName,
    receiveMobile: address.receiveMobile,
    buyerAddressProvinceName: address.addressProvinceName,
    buyerAddressCityName: address.addressCityName,
    buyerAddressCountyName: address.addressCountyName,
    buyerAddressStreetName: address.addressStreetName,
    buyerAddress: address.address,
    createDate: writtenTime(times.created),
    payDate: writtenTime(times.paid),
    orderDeliverDate: writtenTime(times.shipped),
    orderReceivedDate: writtenTime(times.received),
    orderCancelDate: writtenTime(times.closed),
  }
}
