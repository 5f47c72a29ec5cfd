/*
 * Answers for the message centre: unread counts with the newest text, lists by kind, single
 * messages, and questions that the buyer leaves. Messages and the agent's chat are kept apart, and
 * each has its own unread state. Opening a message or clearing a kind changes the kept state,
 * which the next count reads. Messages leave through messageRecord, in the form the client
 * expects.
 */
import type { MessageKind, MessageRecord } from '../../src/api/records/message'
import {
  clearMessages,
  keepQuestion,
  messages,
  messagesOf,
  writtenAt,
  type Message,
} from '../account/messages'
import { findAnnex } from '../account/uploads'
import { paged, refuse, type Answers } from '../answer'
import type { Buyer } from '../buyer'
import { serviceChat } from '../chats/chats'
import { shortTime, writtenTime } from '../clock'

/**
 * Fields that the client has under another name or form are taken out, and the rest pass through
 * unchanged. An unanswered message gets an empty returnContent, and one without pictures an empty
 * list.
 */
const messageRecord = ({ time, answer, pictures, isRead, ...message }: Message): MessageRecord => ({
  ...message,
  isRead: isRead ? '1' : '0',
  createDate: writtenTime(time),
  handlerDate: writtenTime(answer?.time),
  returnContent: answer?.text ?? '',
  annexUrls: pictures ?? [],
})

/** How many unread messages of a kind there are, and the newest one. */
function waiting(buyer: Buyer, kind: MessageKind) {
  // The first message is taken as the newest, so this depends on the order of messagesOf. An
  // answered question shows its answer instead of its own text. Without messages the count is 0
  // and newest is undefined.
  const written = messagesOf(buyer, kind)
  const [newest] = written
  return {
    count: written.filter(({ isRead }) => !isRead).length,
    newest: newest && {
      content: newest.answer?.text ?? newest.content,
      formatCreateDate: shortTime(buyer.world, writtenAt(newest)),
    },
  }
}

/** What the buyer's own agent has written. Some have none yet, and nobody to write to them. */
const unreadOfService = (buyer: Buyer) => (buyer.profile.serviceProviderId ? serviceChat(buyer).unread : 0)

export const answers = {
  'service.getChatCount': ({ buyer }) => ({ data: unreadOfService(buyer) }),
  'service.getChatInfo': () => ({ data: { csNo: '0086' } }),
  'service.getChatClear': ({ buyer }) => {
    // Takes effect only if serviceChat hands out the kept chat itself, since nothing is written
    // back.
    serviceChat(buyer).unread = 0
    return {}
  },

  'message.getMsgNums': ({ buyer }) => {
    const { records } = serviceChat(buyer)
    // The chat must hold at least one record, even for a buyer without an agent, whose csCount is
    // 0 and csId empty.
    const newest = records.at(-1)!
    // The kinds stand in the same order as the names on the left; changing one side alone would
    // swap the counts.
    const [service, system, answers] = (['service', 'system', 'guestbook'] as const).map(kind =>
      waiting(buyer, kind),
    )
    return {
      data: {
        csCount: unreadOfService(buyer),
        csId: buyer.profile.serviceProviderId ? 8600 + buyer.profile.serviceProviderId : '',
        csData: {
          type: `${newest.recordType}` as const,
          title: newest.recordContent,
          formatCreateDate: shortTime(buyer.world, newest.ts),
        },
        serviceCount: service.count,
        serviceMsg: service.newest,
        systemCount: system.count,
        systemMsg: system.newest,
        feedbackCount: answers.count,
        feedback: answers.newest,
      },
    }
  },

  'message.getList': ({ buyer, query }) => {
    const page = paged(messagesOf(buyer, query.type), query)
    return { ...page, rows: page.rows.map(messageRecord) }
  },

  'message.getDetail': ({ buyer, query }) => {
    const message = messages(buyer).find(({ id }) => id === Number(query.id)) ?? refuse('消息不存在')
    // Set before the record is made, so the answer already says '1'.
    message.isRead = true
    return { data: messageRecord(message) }
  },

  'message.clearMessage': ({ buyer, query }) => {
    clearMessages(buyer, query.type)
    return {}
  },

  'bill.putGuestbook': ({ world, buyer, body: { content, imageIds } }) => {
    if (!content.trim()) refuse('请填写留言内容')
    // One picture that can't be found refuses the whole question, before keepQuestion has stored
    // anything.
    const pictures = imageIds.map(id => findAnnex(world, buyer, id)?.url ?? refuse('图片已失效，请重新上传'))
    keepQuestion(buyer, content.trim(), pictures)
    return { msg: '留言成功，我们会尽快回复' }
  },
} satisfies Answers
