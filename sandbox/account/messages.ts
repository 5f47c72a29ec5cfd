import { is } from '../../src/api/codes'
import { AttestationStatus } from '../../src/api/records/account'
import type { MessageKind } from '../../src/api/records/message'
import { buyerState, type Buyer } from '../buyer'
import { day, hour, now } from '../clock'
import { goodsPicture } from '../pictures'
import { enquiries, serviceTexts, systemTexts, type Enquiry } from '../seed/messages'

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

/** The ids of the latest messages that there are from the start; those of older ones follow. */
export const firstMessages: Record<MessageKind, number> = { service: 8100, system: 8200, guestbook: 8300 }

type Seeded = Pick<Message, 'title' | 'content' | 'pictures' | 'answer'> & { age: number }

/** A year of messages. */
export const messages = buyerState('messages', ({ id, hasPast, profile, world }): Message[] => {
  const start = now(world) - 2 * hour
  const seeded = (kind: MessageKind, list: Seeded[]) =>
    list.map(({ age, ...message }, index): Message => ({
      ...message,
      kind,
      id: firstMessages[kind] + index,
      time: start - age * day,
      isRead: age > 25,
    }))
  const isApproved = is(profile.authenticationStatus, AttestationStatus.approved)
  const hasBoughtForAYear = id === 1001
  return [
    ...seeded('service', serviceMessages.slice(0, hasBoughtForAYear ? Infinity : hasPast ? 2 : 0)),
    ...seeded('system', hasBoughtForAYear ? systemMessages : isApproved ? [{ ...welcome, age: 0 }] : []),
    ...seeded('guestbook', hasBoughtForAYear ? enquiries.map(enquiry => asked(enquiry, start)) : []),
  ]
})

const serviceMessages = Array.from({ length: 48 }, (_, index): Seeded => {
  const [title, content] = serviceTexts[index % serviceTexts.length]
  return { title, content, age: Math.floor(7.6 * index) }
})
const systemMessages = systemTexts.map(([title, content], index): Seeded => ({
  title,
  content,
  age: 2 + 23 * index,
}))

const welcome = systemMessages.at(-1)!

const questionTitle = '您的留言已回复'

/** The market answers on the next day. */
const asked = ({ question, answer, age, pictures }: Enquiry, start: number): Seeded => ({
  title: questionTitle,
  content: question,
  age,
  pictures: pictures?.map((kind, variant) => goodsPicture(kind, variant)),
  answer: answer ? { text: answer, time: start - (age - 1) * day } : undefined,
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
    title: questionTitle,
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
