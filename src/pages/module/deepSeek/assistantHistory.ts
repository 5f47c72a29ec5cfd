import dayjs from 'dayjs'
import { is } from '@/api/codes'
import { AiRecordType, type AiChatRecord } from '@/api/records/chat'
import { isBelow, isPutHere, type Written } from '@/components/chat/history'

type Spoken = Partial<Omit<AiChatRecord, keyof Written | 'type'>>

/** What stands in the chat with the assistant: messages, and cards that recommend questions. */
export type AssistantMessage = Written & Spoken & { type?: AiChatRecord['type'] | 'recommend' }

export const isSuggestions = (message?: AssistantMessage) => message?.type === 'recommend'

export const isQuestion = (message?: AssistantMessage) => is(message?.recordType, AiRecordType.question)

/** Puts questions that have now come from the back end in the place of the app's own copies. */
export function replaceCopies(messages: AssistantMessage[], arrived: AiChatRecord[]): AssistantMessage[] {
  const known = new Set(messages.map(({ recordId }) => String(recordId)))
  const questions = arrived.filter(record => isQuestion(record) && !known.has(String(record.recordId)))
  const isCopy = (message: AssistantMessage) => isQuestion(message) && isPutHere(message)
  if (!questions.length || !messages.some(isCopy)) return messages
  return messages.map(message => {
    const place = questions.findIndex(
      ({ recordId, recordContent }) =>
        isCopy(message) && isBelow(recordId, message.recordId) && recordContent === message.recordContent,
    )
    return place < 0 ? message : { ...questions.splice(place, 1)[0], key: message.recordId }
  })
}

/** Seconds that the buyer waits for an answer. After as long a pause, too, questions are suggested to him. */
export const patience = 300

/** The latest question from this phone, and when it was asked by its clock, which may differ from the back end's. */
let latest: { text: string; time: number } | undefined
export const noteQuestion = (text: string) => void (latest = { text, time: Date.now() })

/** When this phone first asked for the age of a message. */
const firstSeen = new Map<string, number>()

/** Seconds from a message to now, at least those since its age was first asked for: a slow clock sees it in the future. */
export function ageOf(message: AssistantMessage): number {
  const { recordId, recordContent, ts } = message
  const now = Date.now()
  if (latest && isQuestion(message) && recordContent === latest.text) return (now - latest.time) / 1000
  const seen = firstSeen.get(String(recordId)) ?? now
  firstSeen.set(String(recordId), seen)
  return Math.max(now - seen, dayjs(now).diff(ts ?? now)) / 1000
}
