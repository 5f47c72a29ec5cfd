import { is } from '@/api/codes'
import { BuyerOrderStatus, type OrderGoodsInfo, type OrderInvented } from '@/api/records/order'
import { isGift } from '../lineMarks'
import type { PageRoute } from '@/shell'
import { ordersToPay } from './submission'

type Line = Pick<OrderGoodsInfo, 'goodsSpuCode' | 'goodsSkuCode' | 'goodsCount' | 'isGift'>

/** How many units of which specifications are bought. One can stand in several lines, each at a price of its own. */
export function purchaseIn(lines: Line[]): string {
  const units = new Map<string, number>()
  for (const line of lines.filter(one => !isGift(one))) {
    const name = `${line.goodsSpuCode} ${line.goodsSkuCode}`
    units.set(name, (units.get(name) ?? 0) + Number(line.goodsCount))
  }
  return JSON.stringify([...units].sort())
}

/** The buyer's order of a purchase among the newest ones, without those that he had already, or that have ended. */
export const findPlaced = (newest: OrderInvented[], known: string[], purchase: string) =>
  newest.find(
    ({ orderInventedNo, buyerFamilyFlag, inventedShopListDtos: parts }) =>
      !buyerFamilyFlag &&
      !known.includes(orderInventedNo) &&
      !parts.every(({ buyerOrderStatus }) => is(buyerOrderStatus, BuyerOrderStatus.cancelled)) &&
      purchaseIn(parts.flatMap(({ orderGoodsInfoDtoList }) => orderGoodsInfoDtoList)) === purchase,
  )

/**
 * Where such an order leads. Nobody has said whether it is too much for a single payment: among those to be paid its
 * shops can be paid apart.
 */
export function afterFound({ inventedShopListDtos: parts }: OrderInvented): PageRoute {
  if (parts.some(({ buyerOrderStatus }) => is(buyerOrderStatus, BuyerOrderStatus.unpaid))) return ordersToPay
  const orderNumList = parts.map(({ orderNo }) => orderNo)
  return { path: '/pages/module/order/pay-result', query: { orderNumList } }
}
