import type { ConfirmGoodsLine } from '@/api/records/confirmation'

/** The ways to send a line, as the sheet offers them and as the line names them. */
const sendMethods = [
  { method: '2', offer: '快递', text: '快递' },
  { method: '1', offer: '物流到付', text: '物流' },
]

export const offeredTo = ({ sendMethodList }: ConfirmGoodsLine) =>
  sendMethods.filter(({ method }) => sendMethodList.map(String).includes(method))

export const deliveryText = ({ selectSendMethod }: ConfirmGoodsLine) =>
  sendMethods.find(({ method }) => method === String(selectSendMethod))?.text ?? '请选择配送服务'
