import { AftersalesStage, AftersalesStatus, AftersalesType } from '../../src/api/records/aftersales'
import { SellerType } from '../../src/api/records/seller'
import { refuse } from '../answer'
import { day, hour, later, now } from '../clock'
import { isGoingOn, note, worldOf, type Case } from './case'
import { earnedBy, isWhole, spentOn } from './order'
import { hold, may, refundOrder, takeDrawBack } from './orderLife'

/** What buyer, seller and platform can do about a case. */
export type CaseStep = 'approve' | 'refuse' | 'overrule' | 'cancel' | 'sendBack' | 'sendAgain' | 'finish'

interface Move {
  from: AftersalesStage[]
  to: AftersalesStage
  /** How the record calls it. */
  action: string
  text: string
  /** Milliseconds after which it happens by itself. */
  after?: number
}

type Road = Partial<Record<CaseStep, Move>>

/** How long a seller has to take back what a buyer returns. */
export const receiptTime = 7 * day

const { underReview, refused, beingHandled, returned, toBeReceived, finished, cancelled } = AftersalesStage

const common: Road = {
  approve: {
    from: [underReview],
    to: beingHandled,
    action: 'SELLER_CHECK_PASS',
    text: '商家已同意售后申请',
    after: hour,
  },
  refuse: { from: [underReview], to: refused, action: 'SELLER_CHECK_REFUSE', text: '商家拒绝了售后申请' },
  overrule: {
    from: [refused],
    to: beingHandled,
    action: 'PLATFORM_APPROVED',
    text: '平台支持买家的售后申请',
  },
  cancel: { from: [underReview], to: cancelled, action: 'BUYER_CANCEL', text: '买家取消了售后申请' },
}
const arrived = { to: finished, action: 'FINISH', text: '售后已完成' } as const
const roads: Record<'refund' | 'return' | 'exchange' | 'other', Road> = {
  refund: { ...common, finish: { ...arrived, from: [beingHandled], after: hour } },
  /** Goods go back to a factory before the money comes. */
  return: {
    ...common,
    sendBack: { from: [beingHandled], to: toBeReceived, action: 'BUYER_DELIVERY', text: '买家已返货' },
    finish: { ...arrived, from: [toBeReceived], after: receiptTime },
  },
  /** The factory sends other goods in exchange, for which the buyer signs. */
  exchange: {
    ...common,
    sendBack: { from: [beingHandled], to: returned, action: 'BUYER_DELIVERY', text: '买家已返货' },
    sendAgain: {
      from: [returned],
      to: toBeReceived,
      action: 'SELLER_DELIVERY',
      text: '商家已发出换货商品',
      after: 2 * day,
    },
    finish: { ...arrived, from: [toBeReceived], after: 10 * day },
  },
  /** The seller or the service centre does all that is left. */
  other: { ...common, finish: { ...arrived, from: [beingHandled], after: 2 * day } },
}

function roadOf({ type, order }: Case): Road {
  if (type === AftersalesType.refund) return roads.refund
  if (type === AftersalesType.exchange) return roads.exchange
  return type === AftersalesType.return && order.shop.sellerType === SellerType.factory
    ? roads.return
    : roads.other
}

export const mayTake = (item: Case, step: CaseStep) =>
  (roadOf(item)[step]?.from.includes(item.state) ?? false) && (step !== 'overrule' || item.isPlatformAsked)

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

/** What nobody does happens by itself after a while. Meanwhile nothing is sent whose money is to come back. */
export function goOn(item: Case) {
  if (item.isQuick) hold(item.order, isGoingOn(item))
  const { state } = item
  for (const [step, { from, after }] of Object.entries(roadOf(item)) as [CaseStep, Move][])
    if (after && from.includes(state))
      later(worldOf(item), after, () => item.state === state && takeStep(item, step))
}

/** Money comes back at the end of these. */
export const isRefund = ({ type }: Case) => type === AftersalesType.refund || type === AftersalesType.return

function refund(item: Case) {
  const { order, lines, isQuick, remark } = item
  item.times.refunded = now(worldOf(item))
  const earned = earnedBy(order)
  for (const { line, count, amount } of lines) {
    line.returned += count
    line.refunded += amount
  }
  item.unearned = earned - earnedBy(order)
  if (isQuick && may(order, 'refund')) refundOrder(order, remark || '买家申请退款')
  else if (isWhole(order, ({ returned }) => returned) && !spentOn(order.lines)) takeDrawBack(order)
}

/** What the buyer can see of a case at a glance. */
export const statusOf = ({ state }: Case): AftersalesStatus => statuses[state]

const statuses: Record<AftersalesStage, AftersalesStatus> = {
  [underReview]: AftersalesStatus.underReview,
  [refused]: AftersalesStatus.finished,
  [beingHandled]: AftersalesStatus.beingHandled,
  [AftersalesStage.moneyOnItsWay]: AftersalesStatus.beingHandled,
  [returned]: AftersalesStatus.beingHandled,
  [toBeReceived]: AftersalesStatus.beingHandled,
  [finished]: AftersalesStatus.finished,
  [cancelled]: AftersalesStatus.cancelled,
}

/** All that is done about a refund is to send the money. */
export const stageOf = ({ type, state }: Case) =>
  type === AftersalesType.refund && state === beingHandled ? AftersalesStage.moneyOnItsWay : state
