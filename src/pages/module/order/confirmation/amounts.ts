import type { ConfirmOrderData } from '@/api/records/confirmation'
import type { CouponDto } from '@/api/records/coupon'
import { money, parseMoney, total } from '@/util/money'
import { freightOf } from './freight'

/** The order as the buyer first sees it: with the choices that the back end has made for him. */
export const openedOrder = (
  data: ConfirmOrderData,
  { sourceType = '', initDeductionAmount = data.initDeductionAmount } = {},
): ConfirmOrderData => ({
  ...data,
  sourceType,
  deductionAmount: initDeductionAmount,
  orderAmount: data.initOrderAmount,
  orderDetailList: data.orderDetailList.map(group => ({
    ...group,
    selectedCouponId: group.initSelectedCouponId,
    localCouponAmount: group.initLocalCouponAmount,
    selectedCouponType: group.initSelectedCouponType,
    shopAmount: group.initShopAmount,
    expressFee: freightOf(group),
  })),
})

export const orderFreight = ({ orderDetailList }: ConfirmOrderData): number =>
  total(orderDetailList.map(group => group.expressFee)).toNumber()

/**
 * What is to be paid. Full reductions and shop coupons have been taken off the order's amount already; Kelbo and the
 * market's coupon haven't. They take nothing off the freight.
 */
export function totalAmount(order: ConfirmOrderData, coupon?: CouponDto): string {
  if (!order.orderAmount) return ''
  const goods = money(order.orderAmount).minus(money(order.deductionAmount)).minus(money(coupon?.faceValue))
  return parseMoney((goods.gt(0) ? goods : money(0)).plus(orderFreight(order)))
}
