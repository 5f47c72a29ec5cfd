import dayjs from 'dayjs'
import { is } from '@/api/codes'
import { AiRecordType, type AiChatRecord } from '@/api/records/chat'
import { isBelow, isPutHere, type Written } from '@/components/chat/history'

type Spoken = Partial<Omit<AiChatRecord, keyof Written | 'type'>>

/** What stands in the chat with the assistant: messages, and cards that recommend questions. */
export type AssistantMessage = Written & Spoken & { type?: AiChatRecord['type'] | 'recommend' }

export const isSuggestions = (message?: AssistantMessage) => message?.type === 'recommend'

export const isQuestion = (message?: AssistantMessage) => is(message?.recordType, AiRecordType.question)

/** Leaves out the app's own copies of questions that have now come from the back end. */
export function dropCopies(messages: AssistantMessage[], arrived: AiChatRecord[]): AssistantMessage[] {
  const known = new Set(messages.map(({ recordId }) => String(recordId)))
  const questions = arrived.filter(record => isQuestion(record) && !known.has(String(record.recordId)))
  const isCopy = (message: AssistantMessage) =>
    isQuestion(message) &&
    isPutHere(message) &&
    questions.some(
      ({ recordId, recordContent }) =>
        isBelow(recordId, message.recordId) && recordContent === message.recordContent,
    )
  return messages.some(isCopy) ? messages.filter(message => !isCopy(message)) : messages
}

/** Seconds that the buyer waits for an answer. After as long a pause, too, questions are suggested to him. */
export const patience = 300

/** When this phone first asked for the age of a message. */
const firstSeen = new Map<string, number>()

/** Seconds from a message to now, at least those since its age was first asked for: a slow clock sees it in the future. */
export function ageOf({ recordId, ts }: Written): number {
  const now = Date.now()
  const seen = firstSeen.get(String(recordId)) ?? now
  firstSeen.set(String(recordId), seen)
  return Math.max(now - seen, dayjs(now).diff(ts ?? now)) / 1000
}
