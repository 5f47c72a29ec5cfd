/*
 * Builds the detail page's record from one or more shop orders, which must belong to one buyer and
 * can't be an empty list. One order, picked by the common state, lends the dates, the address and
 * the payment, while amounts are added up over the orders that countedOf returns. Refunds and the
 * parts by shop are worked out from the full list. trackOf derives the stations from the order's
 * times and the sandbox's clock, and logistics shares that one track among the parcels.
 */
import {
  BuyerOrderStatus,
  SendGoodsWay,
  type OrderDetail,
  type OrderDetailShop,
  type OrderLogistics,
  type OrderTrackEntry,
} from '../../src/api/records/order'
import { SellerType } from '../../src/api/records/seller'
import { day, now, writtenTime } from '../clock'
import { goodsPicture } from '../pictures'
import { amountOf } from '../trade/case'
import { casesOf } from '../trade/cases'
import { toYuan } from '../trade/cents'
import type { ShopOrder } from '../trade/order'
import { countedOf, payableUntil } from '../trade/orderLife'
import type { ShopSums } from '../trade/sums'
import { orderLine } from './orderRecord'

/** The state of several orders is that of the slowest, as long as it isn't cancelled. */
const statusOfAll = (orders: ShopOrder[]): BuyerOrderStatus => {
  // Cancelled orders are left out first, so that they can't decide the state while another order
  // is still going.
  const going = orders.map(({ status }) => status).filter(status => status !== BuyerOrderStatus.cancelled)
  // The lowest number counts as the slowest, so this relies on the status values rising with
  // progress: 2 and 4 give 2. Without the length check, an empty list would give Infinity.
  return going.length ? Math.min(...going) : BuyerOrderStatus.cancelled
}

/**
 * Keyed by the order's payMode. A missing or unknown mode ends up as an empty payType.
 */
const payModes: Record<string, string> = { wechat: '微信支付', alipay: '支付宝', kelbo: 'Kelbo支付' }

/** All of one shop's order, or of several shops' together under the name of the order that holds them. */
export function orderDetail(
  orders: ShopOrder[],
  { id, no }: { id: number; no: string } = orders[0],
): OrderDetail {
  const counted = countedOf(orders)
  const status = statusOfAll(orders)
  // The counted orders may hold none in the common state, in which case the first of them stands
  // in.
  const first = counted.find(order => order.status === status) ?? counted[0]
  const { big, times, source } = first
  const { buyer, address, centre } = big
  // Time left to pay. Zero already counts as over, and overTime never goes below zero.
  const left = payableUntil(first) - now(buyer.world)
  // Adds up in cents and converts once at the end, so that no fractions of a yuan are summed.
  const sum = (amount: keyof ShopSums) => toYuan(counted.reduce((total, { sums }) => total + sums[amount], 0))
  // Holds the source order itself or something falsy, which lets the fields below read its id and
  // number. The relation fields need only a source, not a split.
  const wasSplit = first.isSplit && source
  return {
    orderId: id,
    orderNo: no,
    orderInventedNo: big.no,
    buyerOrderStatus: status,
    orderType: first.type,
    sellerType: first.shop.sellerType,
    sellerName: first.shop.name,
    createDate: writtenTime(times.created),
    isSeparate: wasSplit ? 1 : 0,
    separateOriginalOrderId: wasSplit ? source.id : undefined,
    separateOriginalOrderNo: wasSplit ? source.no : undefined,
    relationOrderId: source?.id,
    relationOrderNo: source?.no,
    realAmount: sum('payable'),
    buyerOrderAmount: sum('goods'),
    couponAmount: toYuan(
      counted.reduce((total, { sums }) => total + sums.shopCoupon + sums.platformCoupon, 0),
    ),
    fullDecrementAmount: sum('reduction'),
    activityDiscountAmount: sum('reduction'),
    useBeanAmount: sum('kelbo'),
    expressFee: sum('freight'),
    goodsCount: counted.reduce((total, { lines }) => total + lines.length, 0),
    isOverTime: left > 0 ? 0 : 1,
    overTime: Math.max(0, left),
    serviceProviderId: centre.id,
    serviceProviderName: centre.shortName,
    serviceProviderMobile: centre.mobile,
    storeStreetName: address.addressStreetName ?? '',
    storeAddress: address.address,
    receiveName: address.receiveName,
    receiveMobile: address.receiveMobile,
    orderCreatedDate: writtenTime(times.created),
    payType: payModes[first.payMode ?? ''] ?? '',
    payDate: writtenTime(times.paid),
    sellerOrderDeliverDate: writtenTime(times.shipped),
    buyerOrderReceivedDate: writtenTime(times.received),
    buyerOrderCancelDate: writtenTime(times.cancelled),
    cancelReason: first.cancelReason,
    ...refunded(orders),
    serviceProviderOrderSignImgs: signPictures(first),
    orderLogisticsInfoDto: times.shipped ? logistics(first) : undefined,
    orderDetailDtoList: orders.map(shopPart),
  }
}

/**
 * Amounts here are those of the single shop. buyerOrderAmount is its subtotal, whereas the field
 * of that name for the whole order sums the goods amounts. Without a send method, the service
 * centre is assumed.
 */
const shopPart = (order: ShopOrder): OrderDetailShop => ({
  orderId: order.id,
  orderNo: order.no,
  buyerOrderStatus: order.status,
  sellerId: order.shop.id,
  sellerName: order.shop.name,
  sellerType: order.shop.sellerType,
  sendGoodsWay: order.sendMethod ?? SendGoodsWay.serviceCentre,
  expressFee: toYuan(order.sums.freight),
  noteMessage: order.note,
  sellerCouponAmount: toYuan(order.sums.shopCoupon),
  buyerOrderAmount: toYuan(order.sums.subtotal),
  goodsInfoDTOList: order.lines.map(orderLine),
})

/** The goods whose money has come back. */
function refunded(orders: ShopOrder[]) {
  // Cases are looked up by the buyer of the first order and matched by object identity, so the
  // orders passed in must be the very objects that the cases refer to.
  const cases = casesOf(orders[0].big.buyer).filter(
    ({ order, times }) => times.refunded && orders.includes(order),
  )
  const claims = cases.flatMap(({ lines }) => lines)
  // goodsCount follows the spread in order to replace the ordered count: of 5 pieces ordered and 2
  // claimed, the entry shows 2. A line claimed in two refunded cases appears twice, each time with
  // its own count.
  return {
    sellerAftersalesOrderGoodsInfoDtoList: claims.map(({ line, count }) => ({
      ...orderLine(line),
      goodsCount: count,
    })),
    afterGoodsCount: claims.reduce((total, { count }) => total + count, 0),
    afterAmount: toYuan(cases.reduce((total, item) => total + amountOf(item), 0)),
  }
}

/** The service centre takes pictures of what it hands over. */
const signPictures = ({ status, shop, lines }: ShopOrder) =>
  status === BuyerOrderStatus.completed && shop.sellerType !== SellerType.factory
    ? lines.slice(0, 2).map(({ goods }) => ({ accessUrl: goodsPicture(goods.article.picture, 5) }))
    : []

/** Where the goods have been, the latest first. */
export function trackOf({ times, big, shop }: ShopOrder): OrderTrackEntry[] {
  // The fourth station has no time of its own: it is set half a day after shipping, and stays
  // undefined until the order has shipped.
  const stations: [status: string, title: string, time?: number][] = [
    ['已下单', '订单已提交', times.created],
    ['已付款', '商家正在备货', times.paid],
    ['已发货', `${shop.city}发出，正在运往${big.address.addressCountyName}`, times.shipped],
    ['运输中', `已到达${big.address.addressCityName}分拨中心`, times.shipped && times.shipped + day / 2],
    ['已签收', '货物已送达，感谢您的订货', times.received],
  ]
  // Stations without a time or with one still to come are dropped, so moving the clock on reveals
  // more. Goods shipped at noon reach the fourth station at midnight. The order results from
  // reversing the list, not from sorting by time.
  return stations
    .filter(([, , time]) => time && time <= now(big.buyer.world))
    .map(([orderStatus, orderTitle, time]) => ({ orderStatus, orderTitle, orderDate: writtenTime(time) }))
    .reverse()
}

function logistics(order: ShopOrder): OrderLogistics {
  // The track belongs to the order, so every parcel gets the same stations. Its first entry is the
  // latest one.
  const track = trackOf(order)
  return {
    // Of what factories send by post, the list tells the latest of every parcel.
    orderLogisticsDtoList:
      order.shop.sellerType === SellerType.factory ? order.parcels.map(() => track[0]) : track,
    orderPackageLogisticsDtoInfoList: order.parcels.map(({ code }, index) => ({
      orderPackageNo: code,
      orderPackageName: `包裹${index + 1}`,
      orderDirectDeliveryLogisticsId: order.id * 10 + index,
      packageList: track.map(({ orderStatus, orderTitle, orderDate }) => ({
        orderPackageStatus: orderStatus,
        orderPackageTitle: orderTitle,
        orderPackageDate: orderDate,
      })),
    })),
  }
}
