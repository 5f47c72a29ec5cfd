import type { CodeOf } from '../codes'
import type { Id } from '../entry'
import type { CouponDto } from './coupon'
import type { Price } from './goods'

/** What is paid for. */
export enum PaymentBizType {
  orders = 1,
  recharge = 2,
  kelbo = 4,
  otherRecharge = 5,
}

/** Whether anything is left to pay for orders. */
export enum PayStatus {
  nothingDue = 0,
  due = 1,
}

interface PaymentTerms {
  type: CodeOf<PaymentBizType>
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

/** What is taken off several orders that are to be paid together, and what still can be. */
export interface MergePaymentsPreferentialInfo {
  orderAmount: number
  useCouponAmount: number
  useFullReductionAmount: number
  useKelboDeductionAmount: number
  initDeductionAmount: number
  deductionAmount: number
  deductionNum: number
  /** Kelbo can be used. */
  canDeduction: CodeOf<0 | 1>
  expressFee: number
  expressFeeShow: boolean
  couponList?: CouponDto[] | null
  couponCannotUseList?: CouponDto[] | null
  /** The app passes these back as they are. */
  canUseKelboOrderList?: unknown
  canUseCouponOrderList?: unknown
  mktOrderAmountDtoParamList?: unknown
}

/** Asks what Kelbo are worth in a merged payment after another coupon has been chosen. */
export interface MergedKelboAfterCoupon {
  buyerOrderAmount: number
  deductionNum: number
  deductionAmount: number
  maxDeductionAmount: number
  useCouponObj: CouponDto | null
  maxDeductionNum: number
  orderGoodsDtoList: unknown
}

/** Pays several orders together. The detail of an order that costs nothing sends the first three fields alone. */
export interface MergedPayment {
  orderIdList: Id[]
  orderRealAmount: number
  orderAmount: number
  canKelboOrderDto?: { deductionNum: number; camKelboOrderList: unknown }
  canCouponOrderDto?: {
    mktCouponInfo: CouponDto | null
    canCounponOrderList: unknown
    orderAmount: number
  }
  mktCouponGoodsList?: unknown
}
