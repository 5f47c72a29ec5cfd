import { refuse, type Answers, type Call } from '../answer'
import { now } from '../clock'
import { keepLast, worldState } from '../world'
import { findAnnex } from './uploads'

/** What the app told about itself, and what its users say of it. */
export interface Report {
  /** The type of a log report, such as "hotfix", or "onlineTimeIn", "appOpen", "feedback" and the like. */
  type: string
  time: string
  buyerId?: number
  content: unknown
}

export const receivedReports = worldState((): Report[] => [])

function receive({ world, body }: Call, type: string, buyerId?: number) {
  keepLast(receivedReports(world), { type, time: new Date(now(world)).toISOString(), buyerId, content: body })
  return {}
}

export const reports = {
  'log.report': call => receive(call, call.path[0]),
  'log.onlineTimeIn': call => receive(call, 'onlineTimeIn', call.buyer.id),
  'log.onlineTimeOut': call => receive(call, 'onlineTimeOut', call.buyer.id),
  'index.searchRecordAdd': call => receive(call, 'search', call.buyer.id),
  'common.reportAppOpen': call => receive(call, 'appOpen', call.buyer.id),
  'system.putFeedback': call => {
    if (!call.body.content.trim()) refuse('请填写反馈内容')
    return { ...receive(call, 'feedback', call.buyer.id), msg: '感谢您的反馈' }
  },
  'index.addSearchwordsFeedback': call => {
    for (const id of call.body.feedbackAnnexIds)
      if (!findAnnex(call.world, call.buyer, id)) refuse('图片已失效，请重新上传')
    return receive(call, 'searchFeedback', call.buyer.id)
  },
} satisfies Answers
