/*
 * Turns an after-sales case into the labelled rows that the list and the page of a case show. Each
 * row is a fact followed by the conditions under which it is told, and shownFacts keeps those that
 * hold. The kind of case decides between money and goods, while its stage decides how much of the
 * mailing is known.
 */
import { is } from '@/api/codes'
import {
  AftersalesStage,
  AftersalesStatus,
  AftersalesType,
  ApplyUserType,
  type AftersalesOrder,
} from '@/api/records/aftersales'
import { SellerType } from '@/api/records/seller'
import { shownFacts, type Fact } from '@/components/order/facts'
import { dictFilter } from '@/norvane-df/filter'
import { isRefund, isRefused, reasonOf } from './caseKinds'

/** What opens how goods were sent: by the buyer, and by the seller in exchange. */
interface Mailings {
  /**
   * Both are handed in by the caller and only attached to rows here, as what a tap opens.
   */
  returned: () => unknown
  sentAgain: () => unknown
}

/** What the list tells of a case. */
export const rowFacts = (item: AftersalesOrder): Fact[] =>
  shownFacts([
    [{ label: '售后类型：', text: String(dictFilter(item.aftersalesType, 'aftersales_type')) }],
    [{ label: '申请金额：', text: `¥${item.applyAmount}` }, !isMended(item), item.applyAmount != null],
    [{ label: '申请原因：', text: reasonOf(item.aftersalesApplyReason, item) }],
    [
      { label: '退款类型：', text: String(dictFilter(item.refundType, 'refund_type')) },
      is(item.aftersalesType, AftersalesType.refund),
      item.refundType,
    ],
  ])

/** Goods make up for it, not money. */
const isMended = ({ aftersalesType }: AftersalesOrder) =>
  is(aftersalesType, AftersalesType.replenishment, AftersalesType.repair)

/** Whether money has come back. */
export const isRefunded = (item: AftersalesOrder) =>
  Number(item.realRefundAmount) > 0 &&
  isRefund(item.aftersalesType) &&
  !isRefused(item) &&
  is(item.buyerAftersalesOrderStatus, AftersalesStatus.beingHandled, AftersalesStatus.finished)

/**
 * These are stages, to be compared with buyerAftersalesOrderStatusDetail and not with the coarser
 * buyerAftersalesOrderStatus.
 */
const { returned, toBeReceived, finished } = AftersalesStage

/** What is known of a case. */
export function caseFacts(item: AftersalesOrder, mailings: Mailings): Fact[] {
  const { aftersalesType: type, buyerAftersalesOrderStatusDetail: stage, refundPayMode: payMode } = item
  const isExchange = is(type, AftersalesType.exchange)
  // The stage toBeReceived already counts, not just the finished one.
  const isReceived = is(stage, toBeReceived, finished)
  // An exchange tells of the buyer's parcel one stage earlier than a return does. At the stage
  // returned, an exchange with a factory has its two rows on the buyer's mailing, while a return
  // has none until toBeReceived. Cases with other sellers never show them.
  const isReturned =
    is(item.sellerType, SellerType.factory) &&
    ((is(type, AftersalesType.return) && isReceived) || (isExchange && (isReceived || is(stage, returned))))
  // The seller's parcel follows the buyer's: an exchange at returned shows only the first mailing,
  // and from toBeReceived on it shows both.
  const isSentAgain = isReturned && isExchange && isReceived
  // An amount of 0 is still told, as only null or undefined hides it, and a missing
  // returnBeanCount reads as 0. The time and the way of a refund both wait for platformCheckDate,
  // and the way is left out for 'system_auto'.
  return shownFacts([
    [{ label: '售后类型', text: String(dictFilter(item.aftersalesType, 'aftersales_type')) }],
    [{ label: '申请类型', text: '商家退款' }, is(item.aftersalesApplyUserType, ApplyUserType.seller)],
    [{ label: '申请金额', text: `¥${item.applyAmount}` }, isRefund(type), item.applyAmount != null],
    [{ label: '退回Kelbo', text: String(item.returnBeanCount ?? 0) }, isRefund(type)],
    [{ label: '申请原因', text: reasonOf(item.aftersalesApplyReason, item) }],
    [{ label: '申请时间', text: item.createDate }],
    [{ label: '售后单号', text: item.orderAftersalesNo, copies: true }],
    [{ label: '退款时间', text: item.platformCheckDate }, item.platformCheckDate, !isMended(item)],
    [
      { label: '退款方式', text: String(dictFilter(payMode, 'fin_pay_mode')) },
      payMode,
      payMode !== 'system_auto',
      item.platformCheckDate,
    ],
    [{ label: '取消原因', text: item.cancelReason }, item.cancelReason],
    [{ label: '返货时间', text: item.buyerReturnDate }, isReturned],
    [{ label: '返货邮寄信息', text: '查看', opens: mailings.returned }, isReturned],
    [{ label: '商家返货时间', text: item.sellerDeliverDate }, isSentAgain],
    [{ label: '商家返货邮寄信息', text: '查看', opens: mailings.sentAgain }, isSentAgain],
  ])
}

/** What is known of the order that a case is about. */
export const orderOfCaseFacts = (item: AftersalesOrder): Fact[] => [
  { label: '订单编号', text: item.orderNo },
  { label: '下单时间', text: item.orderCreatedDate },
  { label: '支付方式', text: '线上支付' },
  { label: '支付时间', text: item.payDate },
]
