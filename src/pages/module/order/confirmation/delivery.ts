import { has, is } from '@/api/codes'
import type { ConfirmGoodsLine } from '@/api/records/confirmation'
import { SendGoodsWay } from '@/api/records/order'

/** The ways to send a line, as the sheet offers them and as the line names them. */
const sendMethods = [
  { method: SendGoodsWay.express, offer: '快递', text: '快递' },
  { method: SendGoodsWay.logistics, offer: '物流到付', text: '物流' },
]

export const offeredTo = ({ sendMethodList }: ConfirmGoodsLine) =>
  sendMethods.filter(({ method }) => has(sendMethodList, method))

/** The one that is chosen for a line. */
export const chosenFor = ({ selectSendMethod }: ConfirmGoodsLine) =>
  sendMethods.find(({ method }) => is(selectSendMethod, method))

export const deliveryText = (line: ConfirmGoodsLine) => chosenFor(line)?.text ?? '请选择配送服务'
