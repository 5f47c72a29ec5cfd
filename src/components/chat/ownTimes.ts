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
    const own = new Map(
      told
        .filter(({ recordId, ts }) => ts && sent.has(String(recordId)))
        .map(m => [String(m.recordId), m.ts!]),
    )
    for (const [id, ts] of own) ahead = timeOf(ts) - sent.get(id)!
    const isWrong = ({ recordId, ts }: Message) => {
      const right = own.get(String(recordId))
      return right !== undefined && Math.abs(timeOf(right) - timeOf(ts ?? '')) > least
    }
    return known.some(isWrong)
      ? known.map(message =>
          isWrong(message) ? { ...message, ts: own.get(String(message.recordId)) } : message,
        )
      : known
  }

  return { stamp, correct, isKnown: () => ahead !== undefined }
}
