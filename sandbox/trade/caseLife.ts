import { refuse } from '../answer'
import { day, hour, later, now } from '../clock'
import { may, refundOrder } from './orderLife'
import { note, worldOf, type Case, type CaseState } from './case'

/** What buyer and seller can do about a case. */
export type CaseStep = 'approve' | 'refuse' | 'cancel' | 'sendBack' | 'sendAgain' | 'finish'

/** From which states a step leads to which, and how the record calls it. */
type Road = Partial<Record<CaseStep, { from: CaseState[]; to: CaseState; action: string; text: string }>>

const common: Road = {
  approve: { from: [5, 7], to: 10, action: 'SELLER_CHECK_PASS', text: '商家已同意售后申请' },
  refuse: { from: [5], to: 7, action: 'SELLER_CHECK_REFUSE', text: '商家拒绝了售后申请' },
  cancel: { from: [5], to: 20, action: 'BUYER_CANCEL', text: '买家取消了售后申请' },
}
const arrived = { action: 'FINISH', text: '售后已完成' }
const roads: Record<'return' | 'exchange' | 'other', Road> = {
  /** Goods go back to a factory before the money comes. */
  return: {
    ...common,
    sendBack: { from: [10], to: 14, action: 'BUYER_DELIVERY', text: '买家已返货' },
    finish: { from: [14], to: 15, ...arrived },
  },
  /** The factory sends other goods in exchange, for which the buyer signs. */
  exchange: {
    ...common,
    sendBack: { from: [10], to: 12, action: 'BUYER_DELIVERY', text: '买家已返货' },
    sendAgain: { from: [12], to: 14, action: 'SELLER_DELIVERY', text: '商家已发出换货商品' },
    finish: { from: [14], to: 15, ...arrived },
  },
  /** The seller or the service centre does all that is left. */
  other: { ...common, finish: { from: [10], to: 15, ...arrived } },
}

const roadOf = ({ type, order }: Case) =>
  type === 7 ? roads.exchange : type === 2 && order.shop.sellerType === 2 ? roads.return : roads.other

export const mayTake = (item: Case, step: CaseStep) => roadOf(item)[step]?.from.includes(item.state) ?? false

/** Moves a case on. Refuses what its state doesn't allow. */
export function takeStep(item: Case, step: CaseStep, remark = '') {
  const move = roadOf(item)[step]
  if (!move || !mayTake(item, step)) refuse('售后单状态已变化，请刷新后重试')
  item.state = move.to
  note(item, move.action, move.text, remark)
  const time = now(worldOf(item))
  if (step === 'cancel') item.cancelReason = remark
  if (step === 'sendBack') item.times.returned = time
  if (step === 'sendAgain') item.times.sentAgain = time
  if (step === 'finish' && isRefund(item)) refund(item)
  goOn(item)
}

/** Money comes back at the end of these. */
export const isRefund = ({ type }: Case) => type <= 2

function refund(item: Case) {
  item.times.refunded = now(worldOf(item))
  if (item.isQuick && may(item.order, 'refund')) refundOrder(item.order, item.remark || '买家申请退款')
}

/** How long a seller has to take back what a buyer returns. */
export const receiptTime = 7 * day

/** Refunds come by themselves, and a return counts as received after a while. */
function goOn(item: Case) {
  const finish = () => mayTake(item, 'finish') && takeStep(item, 'finish')
  if (item.state === 10 && item.type === 1) later(worldOf(item), hour, finish)
  if (item.state === 14 && item.type === 2) later(worldOf(item), receiptTime, finish)
}

/** What the buyer can see of a case at a glance. */
export const statusOf = ({ state }: Case): 5 | 10 | 15 | 20 =>
  state === 7 ? 15 : state === 12 || state === 14 ? 10 : state
