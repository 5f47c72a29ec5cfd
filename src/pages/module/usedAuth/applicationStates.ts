import type { ApplymentState } from '@/api/records/secondhand'

/** How far a step of the application is. */
export type Mark = 'done' | 'current' | 'failed' | 'none'

interface Step {
  picture: string
  label: string
  mark: Mark
}

type State = ApplymentState | ''
/** In these he can still send one. */
const open: State[] = ['', 'APPLYMENT_STATE_EDITTING', 'APPLYMENT_STATE_REJECTED', 'APPLYMENT_STATE_CANCELED']
export const isSent = (state?: State | null) => !open.includes(state || '')

type Look = [label: string, mark: Mark]

const rejected: Look = ['审核不通过', 'failed']

const audit: Partial<Record<State, Look>> = {
  '': ['-', 'none'],
  APPLYMENT_STATE_AUDITING: ['审核中', 'current'],
  APPLYMENT_STATE_REJECTED: rejected,
  APPLYMENT_STATE_CANCELED: rejected,
}

const contract: Partial<Record<State, Look>> = {
  APPLYMENT_STATE_TO_BE_SIGNED: ['待签约', 'current'],
  APPLYMENT_STATE_SIGNING: ['待授权', 'done'],
  APPLYMENT_STATE_FINISHED: ['签约完成', 'done'],
}

/** The way of an application from its sending to its end, as it stands in a state. */
export function stepsOf(state: State): Step[] {
  const looks: [string, Look][] = [
    ['status-submit', ['已提交', 'done']],
    ['status-verify', audit[state] ?? ['审核通过', 'done']],
    ['status-agency', contract[state] ?? ['待签约', 'none']],
    ['status-success', ['完成', state === 'APPLYMENT_STATE_FINISHED' ? 'done' : 'none']],
  ]
  return looks.map(([picture, [label, mark]]) => ({ picture, label, mark }))
}

/** What the applicant is told, and what he can do about it. */
interface Message {
  picture?: string
  texts: [string, string]
  action?: 'leave' | 'refill' | 'sign' | 'sell'
  button?: string
}

const refusal: Message = {
  picture: 'status-verify-error',
  texts: ['您的申请未能通过审核认证', '请您重新填写认证资料'],
  action: 'refill',
  button: '重新填写',
}

/** States without one have nothing to say. */
export const messages: Partial<Record<State, Message>> = {
  APPLYMENT_STATE_AUDITING: {
    texts: ['我们已收到您的', '认证申请，请耐心等待~'],
    action: 'leave',
    button: '好的',
  },
  APPLYMENT_STATE_REJECTED: refusal,
  APPLYMENT_STATE_CANCELED: refusal,
  APPLYMENT_STATE_TO_BE_SIGNED: {
    picture: 'status-agency-big',
    texts: ['资料已审核通过', '请您自主签约'],
    action: 'sign',
    button: '去签约',
  },
  APPLYMENT_STATE_SIGNING: { picture: 'wait-auth', texts: ['签约已完成', '正在等待授权'] },
  APPLYMENT_STATE_FINISHED: {
    picture: 'status-success-big',
    texts: ['自助签约完成', '快去发布商品吧'],
    action: 'sell',
    button: '返回首页',
  },
}
