import type { Price } from './goods'

/** "1": orders; "2" and "5": recharges; "4": a purchase of Kelbo. */
export type PaymentBizType = '1' | '2' | '4' | '5'

interface PaymentTerms {
  type: PaymentBizType
  /** Of orders nobody needs to say it. */
  amount: Price | ''
}

/** What is paid: one order, by its own number or that of the whole order, or nothing but an amount. */
export interface PaymentRequest extends PaymentTerms {
  orderNum: string
}

export interface MergedPaymentRequest extends PaymentTerms {
  orderNumList: string[]
}

interface StartedPayment {
  /** The number by which its outcome is asked for. */
  paySerialNum: string
  /** These orders have a payment already, which may have gone through. */
  unpaidExist: boolean
}

/** A payment by the mini program of WeChat, which is opened with these values. */
export interface WechatPayment extends StartedPayment {
  orderNum: string
  miniProgramId: string
  miniProgramPath: string
  miniProgramType: number
}

/** A payment by Alipay, which takes the map as it is. */
export interface AlipayPayment extends StartedPayment {
  payRequestMap: Record<string, string>
}

export interface PayRemainingInfo {
  payAmount: number
  /** Milliseconds. */
  remainingTime: number
}
