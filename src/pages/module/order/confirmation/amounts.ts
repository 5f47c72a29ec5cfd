import type { Arriving } from '@/api'
import type { ConfirmOrderData, ConfirmShopGroup } from '@/api/records/confirmation'
import type { CouponDto } from '@/api/records/coupon'
import { money, parseMoney, total } from '@/util/money'
import { freightOf } from './freight'

/** Those lists of an order that the back end may have left out. */
export const filledLists = (
  data: Arriving<Pick<ConfirmOrderData, ListName>>,
): Pick<ConfirmOrderData, ListName> => ({
  couponList: data.couponList ?? [],
  couponCannotUseList: data.couponCannotUseList ?? [],
  messageStockOutInfosList: data.messageStockOutInfosList ?? [],
})
type ListName = 'couponList' | 'couponCannotUseList' | 'messageStockOutInfosList'

const filledGroup = (group: Arriving<ConfirmShopGroup>): ConfirmShopGroup => ({
  ...group,
  goodsInfoDTOList: group.goodsInfoDTOList ?? [],
  couponList: group.couponList ?? [],
  couponCannotUseList: group.couponCannotUseList ?? [],
})

/** The order as the buyer first sees it: with the choices that the back end has made for him. */
export const openedOrder = (
  data: Arriving<ConfirmOrderData>,
  { sourceType = '', initDeductionAmount = data.initDeductionAmount } = {},
): ConfirmOrderData => ({
  ...data,
  ...filledLists(data),
  sourceType,
  deductionAmount: initDeductionAmount,
  orderAmount: data.initOrderAmount,
  orderDetailList: (data.orderDetailList ?? []).map(filledGroup).map(group => ({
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
  if (!Number(order.orderAmount)) return ''
  const goods = money(order.orderAmount).minus(money(order.deductionAmount)).minus(money(coupon?.faceValue))
  return parseMoney((goods.gt(0) ? goods : money(0)).plus(orderFreight(order)))
}
