import type { Id } from '@/api'
import { isNewer } from '@/api/codes'

/** What every message has, of whichever chat. */
export interface Written {
  /** Rises with time. */
  recordId: Id
  /** "YYYY-MM-DD HH:mm:ss". */
  ts?: string | null
  /** The id of the app's own copy, whose place it has taken. */
  key?: Id
}

/** The id of what the app itself puts behind the last message: it stands there before any that may come. */
export const idBehind = (messages: Written[]) => `${messages.at(-1)?.recordId ?? 0}+`

export const isPutHere = ({ recordId }: Written) => String(recordId).endsWith('+')

/** Whether one message stands below another, by their ids. */
export function isBelow(one: Id, other: Id): boolean {
  const [mine, others] = [one, other].map(id => String(id).replace(/\++$/, ''))
  return mine === others ? String(one).length > String(other).length : isNewer(mine, others)
}

/** Leaves out what can't be shown: without an id, a message has no place. */
export const readable = <Message extends Written>(messages?: (Message | null)[] | null) =>
  (messages ?? []).filter((message): message is Message => Boolean(message?.recordId))

/** A part of a chat without gaps, the oldest message first. */
export interface History<Message> {
  messages: Message[]
  /** There are others before the first one, or after the last one. */
  hasOlder: boolean
  hasNewer: boolean
}

/** Brings messages into one line, wherever they come from: each once, in its place. What is known stays as it is. */
export function merge<Message extends Written>(known: Message[], more: Message[]): Message[] {
  const ids = new Set(known.map(({ recordId }) => String(recordId)))
  const unknown = more.filter(({ recordId }) => !ids.has(String(recordId)) && ids.add(String(recordId)))
  if (!unknown.length) return known
  return [...known, ...unknown].sort((one, other) => (isBelow(one.recordId, other.recordId) ? 1 : -1))
}

/** Whether a message that has come alone can be shown, or waits for the page that it belongs to. */
export const hasPlace = <Message extends Written>(
  { messages, hasOlder, hasNewer }: History<Message>,
  { recordId }: Written,
) => !hasNewer && (!hasOlder || !messages.length || isBelow(recordId, messages[0].recordId))

const pause = 120 * 1000

export const timeOf = (ts: string) => Date.parse(ts.replace(' ', 'T'))

/**
 * The time above each message: the first one always has it, any other only after a pause. `now` is "YYYY-MM-DD HH:mm".
 * What has no time has no label, unless it is the first, nor has the message after it.
 */
export function timeLabels(messages: Pick<Written, 'ts'>[], now: string): string[] {
  let before = -Infinity
  return messages.map((message, index) => {
    const ts = message.ts ?? ''
    const time = timeOf(ts)
    const isAfterPause = time - before > pause
    before = time
    if (!ts && index === 0) return inFull(now)
    if (!isAfterPause) return ''
    return ts.startsWith(now.slice(0, 10)) ? ts.slice(11, 16) : inFull(ts)
  })
}

const inFull = (ts: string) => ts.slice(0, 16).replaceAll('-', '/')
