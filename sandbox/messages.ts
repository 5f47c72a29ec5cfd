import type { MessageKind } from '../src/api/records/message'
import { buyerState, type Buyer } from './buyer'
import { day, hour, now } from './clock'
import { goodsPicture } from './pictures'
import { enquiries, serviceTexts, systemTexts } from './seed/messages'

/** A message of the market, or what a buyer has asked it. */
export interface Message {
  id: number
  kind: MessageKind
  title: string
  content: string
  time: number
  isRead: boolean
  pictures?: string[]
  answer?: { text: string; time: number }
}

/** A year of messages, the latest first. The latest ones of each kind haven't been read yet. */
export const messages = buyerState((buyer): Message[] => {
  const { id, profile, world } = buyer
  if (profile.authenticationStatus !== '3') return []
  const isOld = id === 1001
  const message = (kind: MessageKind, age: number, title: string, content: string): Message => ({
    id: world.nextId(),
    kind,
    title,
    content,
    time: now(world) - age * day - 2 * hour,
    isRead: age > 25,
  })
  const service = Array.from({ length: isOld ? 48 : 2 }, (_, index) =>
    message('service', 7.6 * index, ...serviceTexts[index % serviceTexts.length]),
  )
  const system = systemTexts
    .slice(isOld ? 0 : -1)
    .map((text, index) => message('system', 2 + 23 * index, ...text))
  const questions = (isOld ? enquiries : []).map(({ question, answer, age, pictures }) => ({
    ...message('guestbook', age, '您的留言已回复', question),
    pictures: pictures?.map((kind, variant) => goodsPicture(kind, variant)),
    answer: answer ? { text: answer, time: now(world) - (age - 1) * day } : undefined,
  }))
  return [...service, ...system, ...questions]
})

/** When the market wrote it. */
export const writtenAt = ({ time, answer }: Message) => answer?.time ?? time

const isOpen = ({ kind, answer }: Message) => kind === 'guestbook' && !answer

/** What a buyer has got of a kind, the latest first. Questions are among it once they are answered. */
export const messagesOf = (buyer: Buyer, kind?: string) =>
  messages(buyer)
    .filter(message => message.kind === kind && !isOpen(message))
    .sort((one, other) => writtenAt(other) - writtenAt(one))

export function clearMessages(buyer: Buyer, kind?: string) {
  const gone = new Set(messagesOf(buyer, kind))
  const all = messages(buyer)
  all.splice(0, all.length, ...all.filter(message => !gone.has(message)))
}

/** Keeps a question to the market. */
export const keepQuestion = (buyer: Buyer, content: string, pictures: string[]) =>
  void messages(buyer).unshift({
    id: buyer.world.nextId(),
    kind: 'guestbook',
    title: '您的留言已回复',
    content,
    time: now(buyer.world),
    isRead: false,
    pictures,
  })

/** Answers the oldest question of a buyer that waits for it. */
export function answerQuestion(buyer: Buyer, text: string) {
  const question = messages(buyer).findLast(isOpen)
  if (!question) throw new Error('The buyer has asked nothing that is still open.')
  question.answer = { text, time: now(buyer.world) }
  return question.content
}

/** The conversation with customer service: what the buyer hasn't read yet, and the newest text. */
export const serviceChat = buyerState(({ profile, world }) => ({
  unread: profile.authenticationStatus === '3' ? 3 : 1,
  newest: {
    type: '0',
    text: '老板您好，您要的膨胀螺丝已经到货了，今天下单明天上午送到。',
    time: now(world) - hour,
  },
}))

/** Customer service has written, in the form that messages are pushed in. */
export function receiveChat(buyer: Buyer, message: unknown) {
  const chat = serviceChat(buyer)
  const { recordType = 0, recordContent } = message as { recordType?: number; recordContent?: string }
  chat.unread += 1
  if (recordContent) chat.newest = { type: String(recordType), text: recordContent, time: now(buyer.world) }
}
