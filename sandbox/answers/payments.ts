/*
 * Starts payments by WeChat or Alipay, and tells how long is left to pay and how a payment ended.
 * Single and merged requests take the same path: start has payFor make or find the payment, and
 * the method's own function wraps the terms for its client. The serial number given out there is
 * what payment.query later asks with.
 */
import { refuse, type Answers } from '../answer'
import type { Buyer } from '../buyer'
import { kelboPerYuan } from '../seed/kelboRules'
import { payFor, remaining, type AnyRequest } from '../trade/dues'
import { cashierTerms, payments, type Payment } from '../trade/payments'

/**
 * The part common to both methods. unpaidExist tells the client that payFor reported the request
 * as repeated.
 */
function start(buyer: Buyer, mode: Payment['mode'], request: AnyRequest) {
  const { payment, isRepeated, name } = payFor(buyer, mode, request)
  const started = { paySerialNum: payment.serial, unpaidExist: isRepeated }
  return { terms: cashierTerms(payment), started, orderNum: name }
}

function wechat(buyer: Buyer, request: AnyRequest) {
  const { terms, started, orderNum } = start(buyer, 'wechat', request)
  // URLSearchParams escapes the terms, so they survive as the query of the path.
  const miniProgramPath = `pages/cashier/index?${new URLSearchParams(terms)}`
  return { data: { ...started, orderNum, miniProgramId: 'gh_cashier', miniProgramPath, miniProgramType: 0 } }
}

function alipay(buyer: Buyer, request: AnyRequest) {
  const { terms, started } = start(buyer, 'alipay', request)
  return { data: { ...started, payRequestMap: terms } }
}

export const answers = {
  'payment.timer': ({ buyer, path: [orderNo] }) => ({ data: remaining(buyer, [orderNo]) }),
  'payment.timerMerge': ({ buyer, body }) => ({ data: remaining(buyer, body.orderNumList) }),

  'payment.createWxOrder': ({ buyer, body }) => wechat(buyer, body),
  'payment.createWxOrderMerge': ({ buyer, body }) => wechat(buyer, body),
  'payment.alipay': ({ buyer, body }) => alipay(buyer, body),
  'payment.alipayMerge': ({ buyer, body }) => alipay(buyer, body),

  'payment.query': ({ world, buyer, body }) => {
    const payment = payments(world).get(body.paySerialNum)
    // An unknown serial gives undefined, which differs from the buyer as well, so a missing
    // payment and another buyer's get the same refusal.
    if (payment?.buyer !== buyer) refuse('支付单不存在')
    return { data: { payStatus: payment.outcome } }
  },

  'beans.rate': () => ({ data: kelboPerYuan }),
} satisfies Answers
