/*
 * Stores what a buyer writes to the service or the assistant and sets a scripted reply going. Both
 * sends check first, then stamp the message, push it onto the chat's records and tell the script.
 * The reply isn't in the answer to the send.
 */
import { is } from '../../src/api/codes'
import { AiRecordType, ChatKind } from '../../src/api/records/chat'
import { refuse, type Answers } from '../answer'
import { stamp } from '../chats/arrivals'
import type { AiMessage, ChatMessage } from '../chats/chat'
import { assistantChat, historyBefore, serviceChat } from '../chats/chats'
import { expectAssistant } from '../chats/scriptedAssistant'
import { expectAgent } from '../chats/scriptedService'
import { serviceAuthor } from '../chats/seededChats'
import { codePicture } from '../pictures'
import { findGoods } from '../seed/catalogue'
import { checkContent } from './chats'

/** The chats with the customer service and with the AI assistant. */
export const answers = {
  'service.getChatEnter': ({ buyer, query }) => historyBefore(serviceChat(buyer).records, query),

  'service.getChatSend': ({ buyer, body }) => {
    // Both checks come before the push, so a refused message leaves no record.
    checkContent(buyer, body)
    if (is(body.recordType, ChatKind.goods) && !findGoods(body.recordContent)) refuse('商品不存在')
    // The stamp and the author are spread last, so they override fields of the same name in the
    // body.
    const sent = { ...body, ...stamp(buyer), ...serviceAuthor(buyer, true) } as ChatMessage
    serviceChat(buyer).records.push(sent)
    expectAgent(buyer, sent)
    return { data: sent.recordId }
  },

  'service.getCustomerContact': ({ buyer: { profile } }) => ({
    data: {
      mobile: profile.serviceProviderMobile || '13905790086',
      imageUrl: codePicture('https://wx.example.com/agent/0086'),
    },
  }),

  'deepSeek.getDeepSeekEnter': ({ buyer, query }) => historyBefore(assistantChat(buyer).records, query),

  'deepSeek.getDeepSeekSend': ({ buyer, body }) => {
    if (!body.recordContent) refuse('请输入问题')
    // A question without a session opens one: buyer 7 and next id 31 give '7-31'.
    const question: AiMessage = {
      ...body,
      ...stamp(buyer),
      sessionId: body.sessionId || `${buyer.id}-${buyer.world.nextId()}`,
      recordType: AiRecordType.question,
      buyerId: buyer.id,
    }
    assistantChat(buyer).records.push(question)
    // The body may lack the session just made, so the question's own is passed on.
    expectAssistant(buyer, { ...body, sessionId: question.sessionId })
    return {}
  },

  'deepSeek.getDeepSeekClear': ({ buyer }) => {
    // Resets the unread count only; the records stay and can still be read.
    assistantChat(buyer).unread = 0
    return {}
  },
} satisfies Answers
