import type { Code } from '@/api'
import type { BuyerOrderStatus, OrderDetail, OrderGoodsInfo, ShopOrder } from '@/api/records/order'
import { isGift } from '@/components/order/lineMarks'
import { tablesBy, type ControlTable } from '@/util/controls'

/** What the controls of an order depend on in every screen. */
export interface OrderFacts {
  buyerOrderStatus: BuyerOrderStatus
  orderType: Code
  /** A family account has placed it. */
  isFamily: boolean
}

const table = tablesBy('buyerOrderStatus')

/** It wasn't derived from another order. */
const isOrdinary = ({ orderType }: Pick<OrderFacts, 'orderType'>) => Number(orderType) === 1
const isOwn = ({ isFamily }: Pick<OrderFacts, 'isFamily'>) => !isFamily
const isFromFactory = ({ sellerType }: Pick<OrderDetail, 'sellerType'>) => Number(sellerType) === 2

export type ListAction =
  | 'cancelOrder'
  | 'addToList'
  | 'toPayment'
  | 'applyRefund'
  | 'remind'
  | 'receive'
  | 'deleteOrder'
  | 'applyAfterSale'
  | 'buyAgain'

/** Of a shop's order in the order list. */
export const listControls = table<ListAction, ShopOrder & OrderFacts>([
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
])

export type DetailFacts = OrderDetail & OrderFacts
export type PartAction = 'applyRefund' | 'receive'
export type LineAction = 'applyAfterSale' | 'shoppingcartAdd'
export type BarAction =
  | 'cancelOrder'
  | 'toPayment'
  | 'remind'
  | 'showLogistics'
  | 'receive'
  | 'deleteOrder'
  | 'applyAfterSale'
  | 'buyAgain'

/** The controls of a page that shows all of an order. */
export interface DetailControls {
  /** Of a shop's part. */
  part: ControlTable<PartAction, DetailFacts>
  /** Of one goods. */
  line: ControlTable<LineAction, DetailFacts & OrderGoodsInfo>
  /** At the bottom. */
  bar: ControlTable<BarAction, DetailFacts>
}

export const orderControls: DetailControls = {
  part: table<PartAction, DetailFacts>([
    { action: 'applyRefund', text: '申请退款', states: [10, 15], if: [isOrdinary] },
    { action: 'receive', text: '确认收货', states: [15], if: [isOwn] },
  ]),
  line: table<LineAction, DetailFacts & OrderGoodsInfo>([
    {
      action: 'applyAfterSale',
      text: '申请售后',
      states: [25],
      if: [isOrdinary, isOwn, line => !isGift(line)],
    },
    { action: 'shoppingcartAdd', text: '加进货单', states: [20, 25] },
  ]),
  bar: table<BarAction, DetailFacts>([
    { action: 'cancelOrder', text: '取消订单', states: [5] },
    { action: 'toPayment', text: '去支付', states: [5], isMain: true },
    { action: 'remind', text: '提醒发货', states: [10], isMain: true },
    { action: 'showLogistics', text: '查看物流', states: [15], if: [isOwn, isFromFactory] },
    { action: 'receive', text: '确认收货', states: [15], if: [isOwn], isMain: true },
    { action: 'deleteOrder', text: '删除订单', states: [20, 25] },
    { action: 'applyAfterSale', text: '申请售后', states: [25], if: [isOrdinary, isOwn] },
    { action: 'buyAgain', text: '再次购买', states: [20, 25], isMain: true },
  ]),
}

/** The seller can be written to, except about goods that are on their way to a family account. */
export const canContact = (order: DetailFacts) =>
  isFromFactory(order) && (isOwn(order) || Number(order.buyerOrderStatus) !== 15)

export type GoodsAction =
  'cancelOrder' | 'toPayment' | 'applyRefund' | 'remind' | 'receive' | 'applyAfterSale' | 'buyAgain'

/** Of the list of an order's goods. */
export const goodsControls = table<GoodsAction, OrderFacts>([
  { action: 'cancelOrder', text: '取消订单', states: [5] },
  { action: 'toPayment', text: '去支付', states: [5], isMain: true },
  { action: 'applyRefund', text: '申请退款', states: [10] },
  { action: 'remind', text: '提醒发货', states: [10], isMain: true },
  { action: 'receive', text: '确认收货', states: [15], isMain: true },
  { action: 'applyAfterSale', text: '整单售后', states: [25] },
  { action: 'buyAgain', text: '再次购买', states: [15, 20, 25] },
])

/** Of a big order with all its parts. */
export const wholeControls: DetailControls = {
  part: table<PartAction, DetailFacts>([
    { action: 'applyRefund', text: '申请退款', states: [10], if: [isOrdinary] },
    { action: 'receive', text: '确认收货', states: [15] },
  ]),
  line: table<LineAction, DetailFacts & OrderGoodsInfo>([
    { action: 'applyAfterSale', text: '申请售后', states: [25], if: [isOrdinary] },
    { action: 'shoppingcartAdd', text: '加进货单', states: [20, 25] },
  ]),
  bar: table<BarAction, DetailFacts>([
    { action: 'cancelOrder', text: '取消订单', states: [5] },
    { action: 'toPayment', text: '去支付', states: [5], isMain: true },
    { action: 'remind', text: '提醒发货', states: [10], isMain: true },
    { action: 'receive', text: '确认收货', states: [15], isMain: true },
    { action: 'applyAfterSale', text: '申请售后', states: [25], if: [isOrdinary] },
    { action: 'buyAgain', text: '再次购买', states: [20, 25], isMain: true },
  ]),
}
