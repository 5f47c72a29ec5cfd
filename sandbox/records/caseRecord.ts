/*
 * Turns after-sales cases into the records for their pages: the case itself, its row in the list,
 * its history and the goods that can still be claimed. The row is the full record with one field
 * replaced, so both agree in everything but the remark. The entries of a case must stand with the
 * latest first and must not be empty, because the first one supplies the current text and remark.
 * Amounts are kept in cents and become yuan only here, on their way out.
 */
import {
  AftersalesStage,
  AftersalesType,
  ApplyUserType,
  type AftersalesApplyGoods,
  type AftersalesGoodsLine,
  type AftersalesOrder,
  type AftersalesRecordEntry,
} from '../../src/api/records/aftersales'
import { SellerType } from '../../src/api/records/seller'
import type { FamilyBond } from '../account/family'
import { now, writtenTime } from '../clock'
import { amountOf, type Case } from '../trade/case'
import { isRefund, receiptTime, stageOf, statusOf } from '../trade/caseLife'
import type { Claimable } from '../trade/cases'
import { toYuan } from '../trade/cents'
import { isWhole, type OrderLine } from '../trade/order'
import { goodsLine } from './goodsLine'
import { orderLine } from './orderRecord'

/** The goods that a case is about. */
export const caseGoods = ({ lines }: Case) =>
  lines.map(({ line, count }): AftersalesGoodsLine => ({
    ...orderLine(line),
    goodsCount: count,
    sellerRealAmount: toYuan(line.paid),
    salePrice: toYuan(line.price),
  }))

/** An after-sales case as its pages show it. */
export function caseRecord(item: Case, bond?: FamilyBond): AftersalesOrder {
  const { order, times, lines, state } = item
  // `big` leads to the buyer and so to the world whose clock the remaining time is measured with.
  const { shop, big } = order
  // Text with two decimals, so 12.5 is written "12.50". It is the amount applied for from the
  // start, and the refunded amount only once there is a time of refund; until then that one reads
  // "0.00".
  const amount = toYuan(amountOf(item)).toFixed(2)
  // Decides two fields: the seller's contact is shown only for a factory, while the case is being
  // handled, and not for a case of the plain refund type.
  const isFactory = shop.sellerType === SellerType.factory
  // Only a case whose goods are on their way back has a deadline. Returned at 1000 with a
  // `receiptTime` of 500, it has 300 left at 1200 and 0 at 1600, as the result is never below
  // zero. The 0 for other states lies in the past and so gives 0 as well.
  const deadline = state === AftersalesStage.toBeReceived && times.returned ? times.returned + receiptTime : 0
  // Built once, and the same array goes into both lists of goods, so a change made in place to one
  // would show in the other.
  const goodsLines = caseGoods(item)
  // Finds a line by identity, not by its id. The case has to hold the very line objects of its
  // order; a copy would count as nothing claimed. `isWhole` asks this for the lines of the order,
  // to tell a refund of everything, "1", from one of a part, "2".
  const claimed = (wanted: OrderLine) => lines.find(({ line }) => line === wanted)?.count ?? 0
  // `goodsCount` is the number of lines here, not of units: 5 of one SKU and 3 of another give 2.
  // Without a bond the family flag is false and the sort stays undefined.
  return {
    orderAftersalesId: item.id,
    orderAftersalesNo: item.no,
    orderId: order.id,
    orderNo: order.no,
    aftersalesType: `${item.type}`,
    aftersalesProcessType: item.isQuick ? 1 : 0,
    aftersalesApplyUserType: ApplyUserType.buyer,
    aftersalesApplyReason: item.reason,
    applyRemark: item.remark,
    applyAmount: amount,
    returnBeanCount: lines.reduce((sum, { kelbo }) => sum + kelbo, 0),
    realRefundAmount: times.refunded ? amount : '0.00',
    refundType: isRefund(item) ? (isWhole(order, claimed) ? '1' : '2') : '',
    buyerAftersalesOrderStatus: `${statusOf(item)}`,
    buyerAftersalesOrderStatusDetail: `${stageOf(item)}`,
    platformIntervention: item.isPlatformAsked ? 1 : 0,
    overTime: Math.max(0, deadline - now(big.buyer.world)),
    cancelReason: item.cancelReason,
    sellerId: shop.id,
    sellerName: shop.name,
    sellerType: shop.sellerType,
    newModelSeller: isFactory ? '1' : '0',
    showSellerInfo:
      isFactory && state === AftersalesStage.beingHandled && item.type !== AftersalesType.refund,
    sellerRealName: '售后部',
    sellerMobile: '0579-87110900',
    sellerAddress: `${shop.city}市工业园区${shop.id % 100}号 ${shop.name}`,
    createDate: writtenTime(times.created),
    platformCheckDate: writtenTime(times.refunded),
    refundPayMode: times.refunded ? (order.payMode ?? '') : '',
    buyerReturnDate: writtenTime(times.returned),
    sellerDeliverDate: writtenTime(times.sentAgain),
    orderCreatedDate: writtenTime(order.times.created),
    payDate: writtenTime(order.times.paid),
    buyerFamilyFlag: bond !== undefined,
    buyerFamilySort: bond?.sort,
    operationDetail: item.entries[0].text,
    goodsCount: lines.length,
    aftersalesOrderGoodsInfoDtoList: goodsLines,
    orderListGoodsInfoDtoList: goodsLines,
  }
}

/** An after-sales case in the list, with the latest that somebody has said about it. */
export const caseRow = (item: Case, bond?: FamilyBond): AftersalesOrder => ({
  ...caseRecord(item, bond),
  applyRemark: item.entries[0].remark,
})

/** What happened to a case, the latest first. */
export const caseEntries = ({ entries, order, reason, cancelReason }: Case) =>
  entries.map(({ action, text, remark, time }): AftersalesRecordEntry => ({
    operationAction: action,
    operationDetail: text,
    createDate: writtenTime(time),
    avatar: '',
    aftersalesApplyReason: action === 'CREATE' ? reason : '',
    applyRemark: remark,
    cancelReason: action === 'BUYER_CANCEL' ? cancelReason : '',
    sellerId: order.shop.id,
  }))

/** A line of an order, with what of it can be claimed. */
export const claimableGoods = ({ line, count, amount, kelbo }: Claimable): AftersalesApplyGoods => ({
  ...goodsLine(line.goods, line.sku),
  saleUnit: line.sku.saleUnit,
  // A part of a cent too much: else all units together would come to less than was paid.
  buyerRealPrice: toYuan(Math.ceil(line.paid / line.count)),
  buyerRealAmount: toYuan(line.paid),
  goodsCount: line.count,
  afterSalesAbleCount: count,
  isAllowApply: count > 0,
  buyerMaxRefundableAmount: toYuan(amount),
  useBeanCountAverage: line.kelbo,
  buyerMaxReturnBeanCount: kelbo,
})
