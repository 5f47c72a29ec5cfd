import type { Answers, Call } from '../answer'
import { now } from '../clock'
import { keepLast, worldState } from '../world'

/** What the app told about itself. */
export interface Report {
  /** The type of a log report, such as "hotfix", or "onlineTimeIn", "onlineTimeOut" and "appOpen". */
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
  'index.addSearchwordsFeedback': call => receive(call, 'searchFeedback', call.buyer.id),
  'common.reportAppOpen': call => receive(call, 'appOpen', call.buyer.id),
} satisfies Answers
