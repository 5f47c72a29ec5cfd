import dayjs from 'dayjs'
import { timeOf, type Written } from './history'

/** Less is the way of a message to the back end. */
const least = 60_000

/**
 * The times of what the buyer has sent himself. The answer to that tells none, so at first they are the phone's. Its clock
 * or zone may be wrong: beside the others', only the back end's are right.
 */
export function ownTimes() {
  /** When each was sent, by the phone's clock. */
  const sent = new Map<string, number>()
  /** How far the back end's clock is ahead of the phone's, once one of them has come back. */
  let ahead: number | undefined

  function stamp<Message extends Written>(message: Message): Message {
    const now = Date.now()
    sent.set(String(message.recordId), now)
    return { ...message, ts: dayjs(now + (ahead ?? 0)).format('YYYY-MM-DD HH:mm:ss') }
  }

  /** Gives those that are known the times that the back end tells. */
  function correct<Message extends Written>(known: Message[], told: Message[]): Message[] {
    const right = new Map<string, string>()
    for (const { recordId, ts } of told) {
      const time = sent.get(String(recordId))
      if (!ts || time === undefined) continue
      ahead = timeOf(ts) - time
      right.set(String(recordId), ts)
    }
    const rightTime = ({ recordId, ts }: Message) => {
      const told = right.get(String(recordId))
      return told && Math.abs(timeOf(told) - timeOf(ts ?? '')) > least ? told : ts
    }
    const isWrong = (message: Message) => rightTime(message) !== message.ts
    if (!known.some(isWrong)) return known
    return known.map(message => (isWrong(message) ? { ...message, ts: rightTime(message) } : message))
  }

  return { stamp, correct, isKnown: () => ahead !== undefined }
}
