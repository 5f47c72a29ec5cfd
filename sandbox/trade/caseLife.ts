import { SellerType } from '../../src/api/records/seller'
import { refuse } from '../answer'
import { day, hour, later, now } from '../clock'
import { may, refundOrder } from './orderLife'
import { note, worldOf, type Case, type CaseState } from './case'

/** What buyer, seller and platform can do about a case. */
export type CaseStep = 'approve' | 'refuse' | 'overrule' | 'cancel' | 'sendBack' | 'sendAgain' | 'finish'

interface Move {
  from: CaseState[]
  to: CaseState
  /** How the record calls it. */
  action: string
  text: string
  /** Milliseconds after which it happens by itself. */
  after?: number
}

type Road = Partial<Record<CaseStep, Move>>

/** How long a seller has to take back what a buyer returns. */
export const receiptTime = 7 * day

const common: Road = {
  approve: { from: [5], to: 10, action: 'SELLER_CHECK_PASS', text: '商家已同意售后申请', after: hour },
  refuse: { from: [5], to: 7, action: 'SELLER_CHECK_REFUSE', text: '商家拒绝了售后申请' },
  overrule: { from: [7], to: 10, action: 'PLATFORM_APPROVED', text: '平台支持买家的售后申请' },
  cancel: { from: [5], to: 20, action: 'BUYER_CANCEL', text: '买家取消了售后申请' },
}
const arrived = { to: 15, action: 'FINISH', text: '售后已完成' } as const
const roads: Record<'refund' | 'return' | 'exchange' | 'other', Road> = {
  refund: { ...common, finish: { ...arrived, from: [10], after: hour } },
  /** Goods go back to a factory before the money comes. */
  return: {
    ...common,
    sendBack: { from: [10], to: 14, action: 'BUYER_DELIVERY', text: '买家已返货' },
    finish: { ...arrived, from: [14], after: receiptTime },
  },
  /** The factory sends other goods in exchange, for which the buyer signs. */
  exchange: {
    ...common,
    sendBack: { from: [10], to: 12, action: 'BUYER_DELIVERY', text: '买家已返货' },
    sendAgain: { from: [12], to: 14, action: 'SELLER_DELIVERY', text: '商家已发出换货商品', after: 2 * day },
    finish: { ...arrived, from: [14], after: 10 * day },
  },
  /** The seller or the service centre does all that is left. */
  other: { ...common, finish: { ...arrived, from: [10], after: 2 * day } },
}

function roadOf({ type, order }: Case): Road {
  if (type === 1) return roads.refund
  if (type === 7) return roads.exchange
  return type === 2 && order.shop.sellerType === SellerType.factory ? roads.return : roads.other
}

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

/** What nobody does happens by itself after a while. */
export function goOn(item: Case) {
  const { state } = item
  for (const [step, { from, after }] of Object.entries(roadOf(item)) as [CaseStep, Move][])
    if (after && from.includes(state))
      later(worldOf(item), after, () => item.state === state && takeStep(item, step))
}

/** Money comes back at the end of these. */
export const isRefund = ({ type }: Case) => type <= 2

function refund(item: Case) {
  item.times.refunded = now(worldOf(item))
  if (item.isQuick && may(item.order, 'refund')) refundOrder(item.order, item.remark || '买家申请退款')
}

/** What the buyer can see of a case at a glance. */
export const statusOf = ({ state }: Case): 5 | 10 | 15 | 20 =>
  state === 7 ? 15 : state === 12 || state === 14 ? 10 : state

/** The code of its finer state: 10 stands for goods that are to be returned, or to be sent or repaired. */
export const detailOf = ({ type, state }: Case) => (type === 1 && state === 10 ? 11 : state)
