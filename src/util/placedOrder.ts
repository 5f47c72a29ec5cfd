import dayjs from 'dayjs'
import { is, isNonZero } from '@/api/codes'
import { BuyerOrderStatus, type OrderGoodsInfo, type OrderInvented } from '@/api/records/order'
import { $http } from '@/norvane-df/request'
import { router } from '@/norvane-df/router'
import { notePlace, showModal, type PageRoute } from '@/shell'
import { filledOrder } from './filledOrders'
import { keptDoubts } from './keptDoubts'
import { forgetNotes } from './orderNotes'

type Line = Pick<OrderGoodsInfo, 'goodsSpuCode' | 'goodsSkuCode' | 'goodsCount' | 'isGift'>

/** How many units of which specifications are bought. One can stand in several lines, each at a price of its own. */
export function purchaseIn(lines: Line[]): string {
  const units = new Map<string, number>()
  for (const line of lines.filter(one => !isNonZero(one.isGift))) {
    const name = `${line.goodsSpuCode} ${line.goodsSkuCode}`
    units.set(name, (units.get(name) ?? 0) + Number(line.goodsCount))
  }
  return JSON.stringify([...units].sort())
}

export const isToPay = ({ inventedShopListDtos: parts }: OrderInvented) =>
  parts.some(({ buyerOrderStatus }) => is(buyerOrderStatus, BuyerOrderStatus.unpaid))

export const ordersToPay: PageRoute = { path: '/pages/module/order/order', query: { index: 1 } }

export async function newestOrders(pageSize = 8) {
  const page = { pageNum: 1, pageSize }
  return (await $http('order.getBuyerOrderInventedList', {}, page, [], '', 'never')).rows.map(filledOrder)
}

/**
 * The buyer's order of a purchase among the newest ones, without those that he had already, or that have ended. If nobody
 * knows what he had, it has to wait for its payment.
 */
export const findPlaced = (newest: OrderInvented[], known: string[] | undefined, purchase: string) =>
  newest.find(order => {
    const parts = order.inventedShopListDtos
    return (
      !order.buyerFamilyFlag &&
      (known ? !known.includes(order.orderInventedNo) : isToPay(order)) &&
      !parts.every(({ buyerOrderStatus }) => is(buyerOrderStatus, BuyerOrderStatus.cancelled)) &&
      purchaseIn(parts.flatMap(({ orderGoodsInfoDtoList }) => orderGoodsInfoDtoList)) === purchase
    )
  })

/** The orders that may have been placed without the buyer's knowing, each by its purchase. */
export const orderDoubts = () => keptDoubts('orderDoubts', { anew: true })

/**
 * Tells the buyer of such an order. Otherwise he misses its goods on the purchase list, or orders them again in another
 * quantity. Once he `isBusy` with the next order, he would take it for that.
 */
export async function tellPlaced(isBusy = () => false) {
  const doubts = orderDoubts()
  if (!Object.keys(doubts).length) return
  const isHere = notePlace()
  const newest = await newestOrders().catch(() => [])
  if (!isHere() || isBusy()) return
  for (const [purchase, { mark, since }] of Object.entries(doubts)) {
    const { before } = mark as { before?: string[] }
    const order = findPlaced(newest, before, purchase)
    if (!order) continue
    delete doubts[purchase]
    const time = dayjs(since).format('H:mm')
    if (before) forgetNotes(order.inventedShopListDtos.flatMap(part => part.orderGoodsInfoDtoList))
    // It may have been paid on another phone.
    const isPaid = !isToPay(order)
    const news = isPaid ? '已提交并支付' : '已提交，请到待付款查看'
    const content = before ? `${time}的订单${news}` : `${time}订购的商品已有待付款订单，请核对`
    if (await showModal({ content, confirmText: '去查看' }))
      return router.push(isPaid ? '/pages/module/order/order' : ordersToPay)
  }
}
