/*
 * Answers the calls of the second-hand checkout: the goods' details, the buyer's default address,
 * the order itself, what is left to pay and the start of the payment. Each function takes the
 * buyer from the call, leaves the work to the second-hand modules and shapes what comes back into
 * a `data` object. The two that deal with payment look the order up among those this buyer has
 * bought, so they need an order that has been placed before.
 */
import type { Answers } from '../answer'
import { defaultMarketAddress } from '../secondhand/addresses'
import { coverOf } from '../secondhand/listing'
import { freightOf } from '../secondhand/order'
import { timeToPay } from '../secondhand/orderRecords'
import { findUsedOrder } from '../secondhand/orders'
import { buyable, placeUsedOrder, startUsedPayment } from '../secondhand/purchases'
import { toYuan } from '../trade/cents'
import { cashierTerms } from '../trade/payments'

/** How a used goods is ordered and paid for. */
export const answers = {
  'usedConfirm.getCreateOrderGetGoodsInfoDetail': ({ buyer, path: [id] }) => {
    const listing = buyable(buyer, id)
    // `salePrice` goes out just as the listing holds it, while the freight is worked out from the
    // whole listing and passes through `toYuan`.
    const { goodsId, title: goodsTitle, goodsSpu, stock, saleUnit, salePrice } = listing
    return {
      data: {
        goodsId,
        goodsImageUrl: coverOf(listing),
        goodsTitle,
        goodsSpu,
        stock,
        saleUnit,
        salePrice,
        freightPaymentPrice: toYuan(freightOf(listing)),
      },
    }
  },
  'usedConfirm.getReceiveAddressInfo': ({ buyer }) => ({ data: defaultMarketAddress(buyer) ?? null }),

  'usedConfirm.createOrder': ({ buyer, body }) => {
    const { id: orderId, no: orderNo } = placeUsedOrder(buyer, body)
    return { data: { orderId, orderNo } }
  },

  'usedConfirm.getPayRemainingInfo': ({ world, buyer, path: [id] }) => {
    const order = findUsedOrder(buyer, 'bought', id)
    return { data: { payAmount: toYuan(order.payable), remainingTime: timeToPay(world, order) } }
  },
  'usedConfirm.secBuyerWechatPay': ({ buyer, body }) => {
    // The order is looked up first, as it is an argument of the payment's start. The payment's
    // serial then serves as both `prepayid` and `noncestr`. The timestamp is in whole seconds of
    // the machine's clock, not of the world's: 1500999 ms gives "1500".
    const payment = startUsedPayment(buyer, findUsedOrder(buyer, 'bought', body.orderId))
    return {
      data: {
        payRequestMap: {
          appid: 'wx_sandbox',
          partnerid: 'sandbox',
          prepayid: payment.serial,
          noncestr: payment.serial,
          timestamp: String(Math.floor(Date.now() / 1000)),
          sign: '',
          // In place of a real service's terms stand those of the played cashier.
          packageValue: String(new URLSearchParams(cashierTerms(payment))),
        },
      },
    }
  },
} satisfies Answers
