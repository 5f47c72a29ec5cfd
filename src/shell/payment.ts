import { shallowReactive } from 'vue'
import { closeOnLeave } from './cover'
import { hideApp } from './foreground'
import { httpRequest } from './http'

/** What the sandbox tells a payment service: what to collect, and where to report the outcome. */
interface Order {
  paySerialNum: string
  /** In yuan. */
  payAmount: string
  notifyUrl: string
}

/** A payment that waits for the buyer. */
export interface Bill {
  service: '微信支付' | '支付宝'
  /** Those of a real back end are for the services' own apps: nobody can pay them in a browser. */
  order: Partial<Order>
  end: (isPaid: boolean) => void
}

/**
 * In a browser this cashier stands in for the apps of the payment services. It covers everything while a payment is
 * under way, and the app counts as out of sight.
 */
export const cashier = shallowReactive<{ bill?: Bill }>({})

/** Reports the outcome as a payment service does. Tells whether the back end has taken the money. */
export async function reportPayment({ paySerialNum, notifyUrl: url }: Partial<Order>, isPaid: boolean) {
  if (!url) return false
  const header = { 'content-type': 'application/json' }
  const data = { paySerialNum, paid: isPaid }
  const reply = await httpRequest({ url, method: 'POST', header, data })
  return reply.data === 'success'
}

/** How a payment has ended, as its service sees it. Whether it has arrived only the back end knows. */
export interface PaymentAnswer {
  resultCode: 'success' | 'cancel'
  resultInfo: string
}

type Hear = (answer: PaymentAnswer) => void

const paid: PaymentAnswer = { resultCode: 'success', resultInfo: '支付成功' }
const left: PaymentAnswer = { resultCode: 'cancel', resultInfo: '用户取消支付' }

function openCashier(service: Bill['service'], order: Partial<Order>, hear: Hear) {
  const bill: Bill = {
    service,
    order,
    end(isPaid) {
      // An answer can come after the buyer has turned back.
      if (cashier.bill !== bill) return
      cashier.bill = undefined
      stopListening()
      if (!isPaid) reportPayment(order, false).catch(() => {})
      hideApp('other app', false)
      hear(isPaid ? paid : left)
    },
  }
  cashier.bill?.end(false)
  cashier.bill = bill
  const stopListening = closeOnLeave(() => bill.end(false))
  hideApp('other app', true)
}

const orderOf = (text = ''): Partial<Order> => Object.fromEntries(new URLSearchParams(text))

/** The plug-in "plivorne-UMSPay", which a phone's app package brings along. */
export const paymentPlugin = {
  /** Has WeChat open the mini program that collects a payment. */
  wxMiniPay({ path }: { id: string; path: string; type: number }, hear: Hear) {
    openCashier('微信支付', orderOf(path.split('?')[1]), hear)
  },
  /** Has Alipay collect a payment; takes its order as JSON. */
  aliMiniPay(order: string, hear: Hear) {
    openCashier('支付宝', JSON.parse(order), hear)
  },
}

/** The payment services that the phone itself offers to apps. */
export const paymentProviders = async () => ['wxpay']

/** What such a service takes. */
export interface ProviderOrder {
  appid: string
  noncestr: string
  package: string
  partnerid: string
  prepayid: string
  timestamp: string
  sign: string
}

/** Has such a service collect a payment. Rejects when the buyer turns back. */
export const requestPayment = (_provider: string, orderInfo: ProviderOrder) =>
  new Promise<void>((resolve, reject) => {
    openCashier('微信支付', orderOf(orderInfo.package), answer =>
      answer === paid ? resolve() : reject(new Error(answer.resultInfo)),
    )
  })
