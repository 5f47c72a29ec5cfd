import { is } from '@/api/codes'
import type { ConfirmOrderData, CreatedOrder } from '@/api/records/confirmation'
import type { CouponDto } from '@/api/records/coupon'
import type { StockOutInfo } from '@/api/records/goodsDetail'
import { PayStatus } from '@/api/records/payment'
import { RefusedCall } from '@/norvane-df/request'
import type { PageRoute } from '@/shell'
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

export const ordersToPay: PageRoute = { path: '/pages/module/order/order', query: { index: 1 } }

/** Where a new order leads to. One that is too much for a single payment has to be explained first. */
export function afterOrder(created: CreatedOrder | null): PageRoute | 'too much' {
  if (!created) return ordersToPay
  const { payStatus, maxOrderNum, orderId, orderNo } = created
  if (is(payStatus, PayStatus.nothingDue))
    return { path: '/pages/module/order/pay-result', query: { orderId, orderNo } }
  if (Number(maxOrderNum)) return 'too much'
  if (is(payStatus, PayStatus.due))
    return { path: '/pages/module/order/cashier', query: { orderNo, orderId } }
  return ordersToPay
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
