import type { Id } from '@/api'
import { is, isSet } from '@/api/codes'
import {
  BuyerOrderStatus,
  OrderType,
  SendGoodsWay,
  type OrderDetail,
  type OrderDetailShop,
} from '@/api/records/order'
import { shownFacts, type Fact, type FactRow } from '@/components/order/facts'
import type { Target } from '@/shell'
import type { Amount } from '@/util/money'

const orderPage = (orderId?: Id): Target | undefined =>
  orderId ? { path: '/pages/module/order/orderDetails', query: { orderId } } : undefined

const { unpaid, paid, shipped, cancelled, completed } = BuyerOrderStatus

/** Money is still owed, or would have been. */
export const isUnpaid = (order: OrderDetail) => is(order.buyerOrderStatus, unpaid, cancelled)

/** How a shop sends its part, and what the buyer has told it. `sendWay` names the way. */
export const deliveryFacts = (shop: OrderDetailShop, sendWay: string): Fact[] =>
  shownFacts([
    [{ label: '配送服务', text: sendWay }, shop.sendGoodsWay],
    [
      { label: '配送费用', text: `快递 ￥ ${shop.expressFee}` },
      is(shop.sendGoodsWay, SendGoodsWay.express) && Number(shop.expressFee),
    ],
    [{ label: '留言', text: shop.noteMessage }, shop.noteMessage],
  ])

/** The numbers of a shop's order, and of those that it comes from. */
export const numberFacts = (order: OrderDetail, shop: OrderDetailShop): Fact[] =>
  shownFacts([
    [
      { label: '优惠券', text: `-￥${shop.sellerCouponAmount}` },
      is(order.buyerOrderStatus, unpaid),
      Number(shop.sellerCouponAmount),
    ],
    [{ label: '订单编号', text: shop.orderNo, copies: true }],
    [
      {
        label: '原始订单号',
        text: order.relationOrderNo ?? '',
        opens: orderPage(order.relationOrderId),
      },
      !is(order.orderType, OrderType.ordinary),
    ],
    [
      {
        label: '拆单原始编号',
        text: order.separateOriginalOrderNo ?? '',
        opens: orderPage(order.separateOriginalOrderId),
      },
      isSet(order.isSeparate),
    ],
  ])

/** The way to the goods as they were when they were ordered. */
const snapshotFact = ({ orderId }: OrderDetail): Fact => ({
  label: '交易快照',
  text: '发生交易争议时，可作为判断依据',
  opens: { path: '/pages/module/order/goodsSnapshoot', query: { id: orderId } },
})

/** When what happened to a shop's order. */
export const timeFacts = (order: OrderDetail): Fact[] =>
  shownFacts([
    [snapshotFact(order), is(order.buyerOrderStatus, paid, shipped, completed)],
    [{ label: '下单时间', text: order.orderCreatedDate }],
    [{ label: '支付方式', text: order.payType || '在线支付' }],
    [{ label: '支付时间', text: order.payDate }, is(order.buyerOrderStatus, paid, shipped, completed)],
    ...endFacts(order),
  ])

/** When what happened to a big order. It is known by its own number. */
export const wholeTimeFacts = (order: OrderDetail): Fact[] =>
  shownFacts([
    [{ label: '订单编号', text: order.orderInventedNo, copies: true }],
    [{ label: '下单时间', text: order.orderCreatedDate }],
    [{ label: '支付方式', text: order.payType || '在线支付' }],
    [{ label: '支付时间', text: order.payDate }],
    ...endFacts(order),
  ])

const endFacts = (order: OrderDetail): FactRow[] => [
  [{ label: '发货时间', text: order.sellerOrderDeliverDate }, is(order.buyerOrderStatus, shipped, completed)],
  [{ label: '完成时间', text: order.buyerOrderReceivedDate }, is(order.buyerOrderStatus, completed)],
  [{ label: '取消时间', text: order.buyerOrderCancelDate }, is(order.buyerOrderStatus, cancelled)],
]

/** An amount that is taken off, unless it is nothing. */
export const deduction = (label: string, amount: Amount): FactRow => [
  { label, text: `-￥${amount}` },
  Number(amount),
]

/** What is taken off the price of a shop's order, and what comes on top. */
export const amountFacts = (order: OrderDetail): Fact[] =>
  shownFacts([
    [{ label: '商品总价', text: `￥${order.buyerOrderAmount ?? '--'}` }],
    deduction('优惠券', order.couponAmount),
    deduction('满减活动', order.fullDecrementAmount),
    deduction('Kelbo抵扣', order.useBeanAmount),
    [{ label: '运费', text: `￥${order.expressFee}` }, Number(order.expressFee)],
  ])

export const wholeAmountFacts = (order: OrderDetail): Fact[] =>
  shownFacts([
    [{ label: '商品总价', text: `￥${order.buyerOrderAmount ?? '--'}` }],
    deduction('活动优惠', order.activityDiscountAmount),
    deduction('优惠券', order.couponAmount),
    deduction('Kelbo抵扣', order.useBeanAmount),
    [{ label: '运费', text: `￥${order.expressFee}` }, Number(order.expressFee)],
  ])
