/*
 * Keeps what the app reports, such as time online, searches and feedback, under a type in the
 * world. All calls end in `receive`; the two kinds of feedback are checked first, so a refused one
 * isn't kept.
 */
import { keepReport } from '../account/app'
import { findAnnex } from '../account/uploads'
import { refuse, type Answers, type Call } from '../answer'

/**
 * `log.report` takes its type from the path and is kept without a buyer.
 */
function receive({ world, body }: Call, type: string, buyerId?: number) {
  keepReport(world, { type, buyerId, content: body })
  return {}
}

export const answers = {
  'log.report': call => receive(call, call.path[0]),
  'log.onlineTimeIn': call => receive(call, 'onlineTimeIn', call.buyer.id),
  'log.onlineTimeOut': call => receive(call, 'onlineTimeOut', call.buyer.id),
  'index.searchRecordAdd': call => receive(call, 'search', call.buyer.id),
  'common.reportAppOpen': call => receive(call, 'appOpen', call.buyer.id),
  'system.putFeedback': call => {
    // Feedback of nothing but spaces counts as empty.
    if (!call.body.content.trim()) refuse('请填写反馈内容')
    return { ...receive(call, 'feedback', call.buyer.id), msg: '感谢您的反馈' }
  },
  'index.addSearchwordsFeedback': call => {
    for (const id of call.body.feedbackAnnexIds)
      if (!findAnnex(call.world, call.buyer, id)) refuse('图片已失效，请重新上传')
    return receive(call, 'searchFeedback', call.buyer.id)
  },
} satisfies Answers
