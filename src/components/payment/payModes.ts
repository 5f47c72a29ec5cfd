import type { MergedPaymentRequest, PaymentRequest } from '@/api/records/payment'
import { $http, RefusedCall } from '@/norvane-df/request'
import { paymentPlugin, type PaymentAnswer } from '@/shell'

/** A payment that the back end has prepared. */
interface PreparedPayment {
  /** The number by which its outcome is asked for. */
  paySerialNum: string
  /** What further payments for the same thing go by. */
  orderNum?: string
  /** There is one already, which may have gone through. */
  unpaidExist: boolean
  /** Hands it to its service, which covers the app until the buyer comes back. */
  open: () => void
}

interface PayMode {
  title: string
  icon: string
  /** What the buyer is told when the back end refuses without a word. */
  refusal: string
  prepare: (request: PaymentRequest | MergedPaymentRequest) => Promise<PreparedPayment>
}

const log = (answer: PaymentAnswer) => console.log('支付服务', answer)

export const payModes = {
  alipay: {
    title: '支付宝',
    icon: 'alipay',
    refusal: '请求支付失败',
    async prepare(request) {
      const { data } = await ('orderNumList' in request
        ? $http('payment.alipayMerge', request, {}, [], '', false)
        : $http('payment.alipay', request, {}, [], '', false))
      return { ...data, open: () => paymentPlugin.aliMiniPay(JSON.stringify(data.payRequestMap), log) }
    },
  },
  wechat: {
    title: '微信支付',
    icon: 'wechat-pay',
    refusal: '生成订单失败',
    async prepare(request) {
      const { data } = await ('orderNumList' in request
        ? $http('payment.createWxOrderMerge', request, {}, [], '', false)
        : $http('payment.createWxOrder', request, {}, [], '', false))
      if (!data?.orderNum || !data.paySerialNum)
        throw new RefusedCall({ code: -1, msg: '获取微信支付订单失败' })
      const { miniProgramId: id, miniProgramPath: path, miniProgramType: type } = data
      return { ...data, open: () => paymentPlugin.wxMiniPay({ id, path, type }, log) }
    },
  },
} satisfies Record<string, PayMode>

export type PayModeCode = keyof typeof payModes
