/*
 * Decides which controls an order offers on each screen. A table row names the statuses it is for
 * and, under `if`, conditions that must all hold; `controlsOf` picks the matching rows and keeps
 * their order. Conditions are small predicates over the order's facts, shared by the tables so
 * that the screens agree. The tables say only what is offered: doing it is up to the pages, which
 * go by the action names.
 */
import { is } from '@/api/codes'
import {
  BuyerOrderStatus,
  OrderType,
  type OrderDetail,
  type OrderGoodsInfo,
  type ShopOrder,
} from '@/api/records/order'
import { SellerType } from '@/api/records/seller'
import { controlsOf, tablesBy, type ControlTable } from '@/util/controls'
import { isGift } from './lineMarks'

/** What the controls of an order depend on in every screen. */
export interface OrderFacts extends Pick<OrderDetail, 'buyerOrderStatus' | 'orderType'> {
  /** A family account has placed it. */
  isFamily: boolean
}

/**
 * Ties each table to the status field that its rows' `states` are compared with. Where several
 * rows fit a status, at most one of them has `isMain`; a new row should keep to that.
 */
const table = tablesBy('buyerOrderStatus')
const { unpaid, paid, shipped, cancelled, completed } = BuyerOrderStatus

/** It wasn't derived from another order. */
const isOrdinary = ({ orderType }: Pick<OrderFacts, 'orderType'>) => is(orderType, OrderType.ordinary)
/**
 * A missing `isFamily` also counts as one's own, so a page has to set it before it asks for
 * controls.
 */
const isOwn = ({ isFamily }: Pick<OrderFacts, 'isFamily'>) => !isFamily
/**
 * Decides both whether logistics are shown in an order's bar and whether the seller can be written
 * to.
 */
const isFromFactory = ({ sellerType }: Pick<OrderDetail, 'sellerType'>) => is(sellerType, SellerType.factory)

/**
 * `applyRefund` takes two rows in the list, because a paid order need only be ordinary while a
 * shipped one needs `isApplyRefundButton` too. A shipped ordinary order of one's own without that
 * flag offers only 确认收货.
 */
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
  { action: 'cancelOrder', text: '取消订单', states: [unpaid] },
  { action: 'addToList', text: '加进货单', states: [unpaid] },
  { action: 'toPayment', text: '立即付款', states: [unpaid], isMain: true },
  { action: 'applyRefund', text: '申请退款', states: [paid], if: [isOrdinary] },
  {
    action: 'applyRefund',
    text: '申请退款',
    states: [shipped],
    if: [isOrdinary, order => order.isApplyRefundButton],
  },
  { action: 'remind', text: '提醒发货', states: [paid], isMain: true },
  { action: 'receive', text: '确认收货', states: [shipped], if: [isOwn], isMain: true },
  { action: 'deleteOrder', text: '删除订单', states: [cancelled, completed] },
  {
    action: 'applyAfterSale',
    text: '申请售后',
    states: [completed],
    if: [isOwn, isOrdinary, order => is(order.isApplyAftersalesOrder, 0)],
  },
  { action: 'buyAgain', text: '再次购买', states: [cancelled, completed], isMain: true },
])

/**
 * Order data alone isn't enough for the detail tables: `isFamily` comes from `OrderFacts` and has
 * to be added by the page.
 */
export type DetailFacts = OrderDetail & OrderFacts
/**
 * `receive` is also a bar action, so `shopControlsOf` gives it twice for one's own shipped order:
 * once from the part and once from the bar.
 */
export type PartAction = 'applyRefund' | 'receive'
/**
 * Conditions of these rows get the order's facts and the goods' own in one object, as being a gift
 * is a matter of the single line.
 */
export type LineAction = 'applyAfterSale' | 'shoppingcartAdd'
/**
 * Not every page uses all of these. The bar of a big order has neither `showLogistics` nor
 * `deleteOrder`.
 */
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

/** What can be done with an order as a whole or with a shop's part of it, once it is known. */
export const shopControlsOf = ({ part, bar }: DetailControls, order?: DetailFacts | null) =>
  order ? [...controlsOf(part, order), ...controlsOf(bar, order)] : []

/**
 * Stricter than `wholeControls`: a family account can't receive goods or complain here, and nobody
 * complains of a gift. A refund can be asked for when an order is paid or shipped, in a big order
 * only when it is paid. For a completed ordinary order of one's own, the bar reads 删除订单, 申请售后,
 * 再次购买; a family account loses the second.
 */
export const orderControls: DetailControls = {
  part: table<PartAction, DetailFacts>([
    { action: 'applyRefund', text: '申请退款', states: [paid, shipped], if: [isOrdinary] },
    { action: 'receive', text: '确认收货', states: [shipped], if: [isOwn] },
  ]),
  line: table<LineAction, DetailFacts & OrderGoodsInfo>([
    {
      action: 'applyAfterSale',
      text: '申请售后',
      states: [completed],
      if: [isOrdinary, isOwn, line => !isGift(line)],
    },
    { action: 'shoppingcartAdd', text: '加进货单', states: [cancelled, completed] },
  ]),
  bar: table<BarAction, DetailFacts>([
    { action: 'cancelOrder', text: '取消订单', states: [unpaid] },
    { action: 'toPayment', text: '去支付', states: [unpaid], isMain: true },
    { action: 'remind', text: '提醒发货', states: [paid], isMain: true },
    { action: 'showLogistics', text: '查看物流', states: [shipped], if: [isOwn, isFromFactory] },
    { action: 'receive', text: '确认收货', states: [shipped], if: [isOwn], isMain: true },
    { action: 'deleteOrder', text: '删除订单', states: [cancelled, completed] },
    { action: 'applyAfterSale', text: '申请售后', states: [completed], if: [isOrdinary, isOwn] },
    { action: 'buyAgain', text: '再次购买', states: [cancelled, completed], isMain: true },
  ]),
}

/** The seller can be written to, except about goods that are on their way to a family account. */
export const canContact = (order: DetailFacts) =>
  isFromFactory(order) && (isOwn(order) || !is(order.buyerOrderStatus, shipped))

/**
 * The table for these goes by status alone, which is all that its type asks for. Unlike elsewhere,
 * `buyAgain` is offered for shipped orders too and isn't the main control, as `receive` is that
 * while goods are on their way.
 */
export type GoodsAction =
  'cancelOrder' | 'toPayment' | 'applyRefund' | 'remind' | 'receive' | 'applyAfterSale' | 'buyAgain'

/** Of the list of an order's goods. */
export const goodsControls = table<GoodsAction, Pick<OrderDetail, 'buyerOrderStatus'>>([
  { action: 'cancelOrder', text: '取消订单', states: [unpaid] },
  { action: 'toPayment', text: '去支付', states: [unpaid], isMain: true },
  { action: 'applyRefund', text: '申请退款', states: [paid] },
  { action: 'remind', text: '提醒发货', states: [paid], isMain: true },
  { action: 'receive', text: '确认收货', states: [shipped], isMain: true },
  { action: 'applyAfterSale', text: '整单售后', states: [completed] },
  { action: 'buyAgain', text: '再次购买', states: [shipped, cancelled, completed] },
])

/** Of a big order with all its parts. */
export const wholeControls: DetailControls = {
  part: table<PartAction, DetailFacts>([
    { action: 'applyRefund', text: '申请退款', states: [paid], if: [isOrdinary] },
    { action: 'receive', text: '确认收货', states: [shipped] },
  ]),
  line: table<LineAction, DetailFacts & OrderGoodsInfo>([
    { action: 'applyAfterSale', text: '申请售后', states: [completed], if: [isOrdinary] },
    { action: 'shoppingcartAdd', text: '加进货单', states: [cancelled, completed] },
  ]),
  bar: table<BarAction, DetailFacts>([
    { action: 'cancelOrder', text: '取消订单', states: [unpaid] },
    { action: 'toPayment', text: '去支付', states: [unpaid], isMain: true },
    { action: 'remind', text: '提醒发货', states: [paid], isMain: true },
    { action: 'receive', text: '确认收货', states: [shipped], isMain: true },
    { action: 'applyAfterSale', text: '申请售后', states: [completed], if: [isOrdinary] },
    { action: 'buyAgain', text: '再次购买', states: [cancelled, completed], isMain: true },
  ]),
}
