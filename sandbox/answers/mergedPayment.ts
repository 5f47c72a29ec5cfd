/*
 * Answers what a buyer asks when paying several orders in one go: what they come to and which
 * coupons and Kelbo fit, how the Kelbo deduction changes with another coupon, and the payment
 * itself. The orders are looked up for this buyer by the ids in the body, then mergeOffer works
 * out the offer or payTogether settles it. Sums stay in cents until they go into the answer as
 * yuan, and the amount that the client sends is turned back into cents.
 */
import { PayStatus } from '../../src/api/records/payment'
import type { Answers } from '../answer'
import type { Buyer } from '../buyer'
import { couponLists } from '../records/confirmation'
import { kelboToCents } from '../seed/kelboRules'
import { toCents, toYuan } from '../trade/cents'
import { mergeOffer, payTogether } from '../trade/mergedPayment'
import type { ShopOrder } from '../trade/order'
import { findShopOrders } from '../trade/orderBook'
import type { ShopSums } from '../trade/sums'

const ordersIn = (buyer: Buyer, list: { orderId: unknown }[]) =>
  findShopOrders(
    buyer,
    list.map(({ orderId }) => orderId),
  )
const idsOf = (orders: ShopOrder[]) => orders.map(({ id }) => ({ orderId: id }))
const deduction = (kelbo: number) => ({ deductionNum: kelbo, deductionAmount: toYuan(kelboToCents(kelbo)) })

/** Unpaid orders that a buyer pays together, with a coupon and Kelbo for all of them. */
export const answers = {
  'order.getOrderMergePaymentsPreferentialInfo': ({ buyer, body }) => {
    const orders = ordersIn(buyer, body.paramlist)
    const offer = mergeOffer(buyer, orders)
    // Adds the named fields over all the orders in cents and converts once at the end. Two orders
    // with coupons of 300 + 200 and 0 + 100 make 600 cents before toYuan sees them. No orders make
    // 0.
    const sum = (...fields: (keyof ShopSums)[]) =>
      toYuan(orders.reduce((total, { sums }) => fields.reduce((part, field) => part + sums[field], total), 0))
    const { deductionNum, deductionAmount } = deduction(offer.mostKelbo)
    return {
      data: {
        orderAmount: sum('goods'),
        useCouponAmount: sum('shopCoupon', 'platformCoupon'),
        useFullReductionAmount: sum('reduction'),
        useKelboDeductionAmount: sum('kelbo'),
        initDeductionAmount: deductionAmount,
        deductionAmount,
        deductionNum,
        canDeduction: offer.kelboOrders.length ? 1 : 0,
        expressFee: sum('freight'),
        expressFeeShow: sum('freight') > 0,
        ...couponLists(buyer, offer),
        canUseKelboOrderList: idsOf(offer.kelboOrders),
        canUseCouponOrderList: idsOf(offer.couponOrders),
        mktOrderAmountDtoParamList: idsOf(orders),
      },
    }
  },

  'order.deductionAmountByChangeCoupon': ({ buyer, body }) => {
    const orders = ordersIn(buyer, body.orderGoodsDtoList as { orderId: number }[])
    // A body without a coupon passes undefined, which is the same call as for the first offer
    // above.
    return { data: deduction(mergeOffer(buyer, orders, body.useCouponObj?.couponRecordId).mostKelbo) }
  },

  'order.mergePaymentsPay': ({ buyer, body }) => {
    // A due of 0, as when coupon and Kelbo cover everything, is falsy and answers nothingDue.
    const due = payTogether(buyer, findShopOrders(buyer, body.orderIdList), {
      due: toCents(body.orderRealAmount),
      coupon: body.canCouponOrderDto?.mktCouponInfo?.couponRecordId,
      kelbo: body.canKelboOrderDto?.deductionNum,
    })
    return { data: { payStatus: due ? PayStatus.due : PayStatus.nothingDue } }
  },
} satisfies Answers
