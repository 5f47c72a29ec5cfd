import { is } from '@/api/codes'
import { BuyerOrderStatus, type OrderGoodsInfo, type OrderInvented } from '@/api/records/order'
import type { PageRoute } from '@/shell'
import { isGift } from '../lineMarks'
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

const isUnpaid = ({ inventedShopListDtos: parts }: OrderInvented) =>
  parts.some(({ buyerOrderStatus }) => is(buyerOrderStatus, BuyerOrderStatus.unpaid))

/**
 * The buyer's order of a purchase among the newest ones, without those that he had already, or that have ended. If nobody
 * knows what he had, it has to wait for its payment.
 */
export const findPlaced = (newest: OrderInvented[], known: string[] | undefined, purchase: string) =>
  newest.find(order => {
    const parts = order.inventedShopListDtos
    return (
      !order.buyerFamilyFlag &&
      (known ? !known.includes(order.orderInventedNo) : isUnpaid(order)) &&
      !parts.every(({ buyerOrderStatus }) => is(buyerOrderStatus, BuyerOrderStatus.cancelled)) &&
      purchaseIn(parts.flatMap(({ orderGoodsInfoDtoList }) => orderGoodsInfoDtoList)) === purchase
    )
  })

/**
 * Where such an order leads. Nobody has said whether it is too much for a single payment: among those to be paid its
 * shops can be paid apart. If it has been paid, the buyer may have done so on another phone and want more, so he sees it
 * among all.
 */
export const afterFound = (order: OrderInvented): PageRoute =>
  isUnpaid(order) ? ordersToPay : '/pages/module/order/order'
