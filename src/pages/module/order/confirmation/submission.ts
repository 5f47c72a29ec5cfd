import { is } from '@/api/codes'
import type { ConfirmOrderData, ConfirmShopGroup, CreatedOrder } from '@/api/records/confirmation'
import type { CouponDto } from '@/api/records/coupon'
import type { StockOutInfo } from '@/api/records/goodsDetail'
import type { OrderInvented } from '@/api/records/order'
import { PayStatus } from '@/api/records/payment'
import { RefusedCall } from '@/norvane-df/request'
import type { PageRoute } from '@/shell'
import { isToPay, ordersToPay } from '@/util/placedOrder'
import { regionText } from './address'
import { orderFreight } from './amounts'

/** The confirmation as it travels back: with the one coupon of the market and the Kelbo that are used. */
export const placedOrder = (
  order: ConfirmOrderData,
  kelbo: number,
  coupon?: CouponDto,
): ConfirmOrderData => ({
  ...order,
  expressFee: orderFreight(order),
  couponList: coupon ? [coupon] : [],
  deductionNum: kelbo,
})

/** What the buyer has chosen and written for it: where it goes, how it is sent, what is taken off. */
export const choicesIn = (order: ConfirmOrderData): string =>
  JSON.stringify([
    [order.addressId, regionText(order), order.storeAddress, order.receiveName, order.receiveMobile],
    order.couponList.map(({ couponRecordId }) => couponRecordId),
    order.deductionNum,
    order.orderDetailList.map(({ noteMessage, selectedCouponId, goodsInfoDTOList }) => [
      noteMessage,
      selectedCouponId,
      goodsInfoDTOList.map(({ selectSendMethod }) => selectSendMethod),
    ]),
  ])

/**
 * What the buyer can choose otherwise than the market offers it, by its names on the page. Those of a shop or a goods have
 * its id behind them.
 */
export const termsOf = (order: ConfirmOrderData, kelbo = 0, coupon?: CouponDto): Record<string, string> => ({
  收货地址: `${order.addressId}`,
  ...Object.fromEntries(order.orderDetailList.flatMap(termsOfShop)),
  优惠券: `${coupon?.couponRecordId}`,
  Kelbo: `${kelbo}`,
})

const termsOfShop = ({ sellerId, selectedCouponId, goodsInfoDTOList }: ConfirmShopGroup) => [
  ...goodsInfoDTOList
    .filter(({ isGift }) => is(isGift, 0))
    .map(({ goodsSkuId, selectSendMethod }) => [`配送服务 ${goodsSkuId}`, `${selectSendMethod}`]),
  [`优惠券 ${sellerId}`, `${selectedCouponId || ''}`],
]

/** Those that are not as others. What is only here is about other goods. */
export const differingTerms = (terms: Record<string, string>, others: Record<string, string>) =>
  Object.fromEntries(Object.entries(terms).filter(([name, term]) => name in others && term !== others[name]))

/** How the page calls them. */
export const namesOf = (terms: Record<string, string>) => [
  ...new Set(Object.keys(terms).map(name => name.split(' ')[0])),
]

/** Where an order leads once it is placed, and what the buyer has to be told there. */
export interface Placed {
  page: PageRoute | 'too much'
  notice?: string
  /** It may be an older order of the same goods, and this one not be placed. */
  isUnsure?: true
}

/** Where a new order leads to. One that is too much for a single payment has to be explained first. */
export function afterOrder(created: CreatedOrder | null): Placed['page'] {
  if (!created) return ordersToPay
  const { payStatus, maxOrderNum, orderId, orderNo } = created
  if (is(payStatus, PayStatus.nothingDue))
    return { path: '/pages/module/order/pay-result', query: { orderId, orderNo } }
  if (Number(maxOrderNum)) return 'too much'
  if (is(payStatus, PayStatus.due))
    return { path: '/pages/module/order/cashier', query: { orderNo, orderId } }
  return ordersToPay
}

/**
 * Where an order leads that got no answer. Nobody has said whether it is too much for a single payment: among those to be
 * paid its shops can be paid apart. If it has been paid, the buyer may have done so on another phone and want more.
 */
export function afterFound(order: OrderInvented, isNew: boolean, isCurrent: boolean): Placed {
  if (!isToPay(order))
    return {
      page: '/pages/module/order/order',
      notice: '相同的商品已下单并支付，如需再买请重新下单',
      isUnsure: true,
    }
  if (!isNew) return { page: ordersToPay, notice: '已有相同商品的待付款订单，请核对', isUnsure: true }
  if (isCurrent) return { page: ordersToPay }
  const [{ orderId, buyerOrderStatus }] = order.inventedShopListDtos
  return {
    page: { path: '/pages/module/order/orderDetails', query: { orderId, buyerOrderStatus } },
    notice: '订单已提交，请核对后支付',
  }
}

/** The message of a refusal for want of stock, which names the goods. */
export function stockRefusal(failure: unknown): string | undefined {
  const reply = failure instanceof RefusedCall ? failure.reply : failure
  const { code, msg } = Object(reply) as { code?: unknown; msg?: string }
  return Number(code) === 3 ? (msg ?? '') : undefined
}

/** The goods number that such a message begins with: six digits, of which leading zeros don't count. */
export function namedGoods(message: string): number | undefined {
  const [digits] = message.match(/\d+/) ?? []
  return digits ? Number(digits.slice(0, 6)) : undefined
}

export const missingGifts = ({ messageStockOutInfosList }: ConfirmOrderData): StockOutInfo[] =>
  messageStockOutInfosList.map(({ goodsSkuId, ...gift }) => ({ ...gift, skuId: goodsSkuId }))
