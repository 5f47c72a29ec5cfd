import { paymentPlugin, type PaymentAnswer } from '@/shell'

interface Settings {
  appId: string
  universalLink: string
  aliMiniPayScheme: string
  cloudPayScheme: string
}

interface MiniProgram {
  userName: string
  path: string
  miniprogramType: number
}

type Hear = (answer: PaymentAnswer) => void

/** Alipay, as the plug-in numbers the services. */
export const alipay = '04'

/**
 * The plug-in "UP-Pay", which a phone's app package brings along. In a browser the shell's cashier stands in for it, which
 * needs no settings.
 */
export const upPay = {
  initialize: (_settings: Settings) => {},
  wxMiniPay: ({ userName: id, path, miniprogramType: type }: MiniProgram, hear: Hear) =>
    paymentPlugin.wxMiniPay({ id, path, type }, hear),
  upPay: (_service: typeof alipay, order: string, hear: Hear) => paymentPlugin.aliMiniPay(order, hear),
}
