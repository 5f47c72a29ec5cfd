import type { BuyerOrderStatus, ShopOrder } from '@/api/records/order'
import type { Code } from '@/api/records/goodsDetail'

/** What a buyer can do with an order. */
export type OrderAction =
  | 'cancelOrder'
  | 'addToList'
  | 'toPayment'
  | 'applyRefund'
  | 'remind'
  | 'receive'
  | 'deleteOrder'
  | 'applyAfterSale'
  | 'buyAgain'

/** What the controls of an order depend on. */
export interface OrderFacts {
  buyerOrderStatus: BuyerOrderStatus
  orderType: Code
  /** A family account has placed it. */
  isFamily: boolean
}

export interface Control<Facts = OrderFacts> {
  action: OrderAction
  text: string
  /** The states in which it shows. */
  states: number[]
  /** All of this has to be so, too. */
  if?: ((order: Facts) => boolean)[]
  isMain?: boolean
}

/** It wasn't derived from another order. */
const isOrdinary = ({ orderType }: Pick<OrderFacts, 'orderType'>) => Number(orderType) === 1
const isOwn = ({ isFamily }: Pick<OrderFacts, 'isFamily'>) => !isFamily

/** Of a shop's order in the order list. */
export const listControls: Control<ShopOrder & OrderFacts>[] = [
  { action: 'cancelOrder', text: '取消订单', states: [5] },
  { action: 'addToList', text: '加进货单', states: [5] },
  { action: 'toPayment', text: '立即付款', states: [5], isMain: true },
  { action: 'applyRefund', text: '申请退款', states: [10], if: [isOrdinary] },
  {
    action: 'applyRefund',
    text: '申请退款',
    states: [15],
    if: [isOrdinary, order => order.isApplyRefundButton],
  },
  { action: 'remind', text: '提醒发货', states: [10], isMain: true },
  { action: 'receive', text: '确认收货', states: [15], if: [isOwn], isMain: true },
  { action: 'deleteOrder', text: '删除订单', states: [20, 25] },
  {
    action: 'applyAfterSale',
    text: '申请售后',
    states: [25],
    if: [isOwn, isOrdinary, order => Number(order.isApplyAftersalesOrder) === 0],
  },
  { action: 'buyAgain', text: '再次购买', states: [20, 25], isMain: true },
]

/** Those controls of a screen that an order has now. */
export const controlsOf = <Facts extends OrderFacts>(screen: Control<Facts>[], order: Facts) =>
  screen.filter(
    control =>
      control.states.includes(Number(order.buyerOrderStatus)) &&
      (control.if ?? []).every(isSo => isSo(order)),
  )
