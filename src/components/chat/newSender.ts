import dayjs from 'dayjs'
import type { ChatRecord } from '@/api/records/chat'
import { RefusedCall } from '@/norvane-df/request'
import { unreachable } from '@/norvane-df/request/failures'
import { hideToast } from '@/shell'

interface Body {
  recordType: string | number
  recordContent: string
}

interface Sending<Sent, Message> {
  post: (body: Sent) => Promise<{ data?: number | null }>
  /** The newest messages of the chat that it goes to. */
  latest: (body: Sent) => Promise<{ data?: Message[] | null }>
  isOwn: (message: Message) => boolean
}

/**
 * Makes the function that sends messages of a chat, and gives what each gets: its id and the time. A message whose answer got lost may have
 * arrived all the same. So the chat is looked through for it, at once and before it's sent again. `newest` is the id of the
 * last message that the buyer knows: what he has written earlier in the same words is another one.
 */
export function newSender<Sent extends Body, Message extends Body & Pick<ChatRecord, 'recordId'>>({
  post,
  latest,
  isOwn,
}: Sending<Sent, Message>) {
  const unanswered = new Map<string, number>()

  async function findArrived(body: Sent, key: string) {
    const newest = unanswered.get(key)
    if (newest === undefined) return undefined
    const { data } = await latest(body)
    return data?.find(
      message =>
        message.recordId > newest &&
        isOwn(message) &&
        String(message.recordType) === String(body.recordType) &&
        message.recordContent === body.recordContent,
    )?.recordId
  }

  async function postOnce(body: Sent, key: string, newest?: number) {
    try {
      const reply = await post(body)
      if (!reply.data) throw new RefusedCall(reply)
      return reply.data
    } catch (failure) {
      if (failure !== unreachable || newest === undefined) throw failure
      unanswered.set(key, newest)
      const arrived = await findArrived(body, key).catch(() => undefined)
      if (!arrived) throw failure
      hideToast()
      return arrived
    }
  }

  return async (body: Sent, newest?: number): Promise<Pick<ChatRecord, 'recordId' | 'ts'>> => {
    const key = JSON.stringify(body)
    const recordId = (await findArrived(body, key)) ?? (await postOnce(body, key, newest))
    unanswered.delete(key)
    return { recordId, ts: dayjs().format('YYYY-MM-DD HH:mm:ss') }
  }
}
