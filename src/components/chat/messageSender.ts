import dayjs from 'dayjs'
import type { Id } from '@/api'
import { RefusedCall } from '@/norvane-df/request'
import { inTime } from '@/util/inTime'
import { keptDoubts } from '@/util/keptDoubts'
import { onlyOnce } from '@/util/onlyOnce'
import { isBelow, type Written } from './history'

interface Content {
  recordContent: string
}

interface Way<Body, Message> {
  /** Names the chat among all others. */
  chat: string
  post: (body: Body) => Promise<{ data?: Id | null }>
  latest: () => Promise<Message[]>
  newestId: () => Promise<Id>
  isOwn: (message: Message) => boolean
  /** Whether it comes from the field, where the next text takes its place. Anything else stands for itself. */
  isTyped: (content: Body | Message) => boolean
}

/** What was to be sent, and the last message before it. */
interface Mark {
  text: string
  /** Without it, only the buyer's last message can be this one. */
  newest?: Id
}

/** Sends the messages of a chat, none of them twice: one whose answer gets lost may have arrived all the same. */
export function messageSender<Body extends Content, Message extends Written & Partial<Content>>(
  { chat, post, latest, newestId, isOwn, isTyped }: Way<Body, Message>,
  doubts = keptDoubts('chatDoubts'),
) {
  const nameOf = (content: Body | Message) => `${chat} ${isTyped(content) ? '' : content.recordContent}`

  const isIt = (message: Message, { text, newest = 0 }: Mark) =>
    isOwn(message) && message.recordContent === text && isBelow(message.recordId, newest)

  const sendOnce = onlyOnce(
    {
      async send(body: Body): Promise<Id> {
        const reply = await post(body)
        if (!reply.data) throw new RefusedCall(reply)
        return reply.data
      },
      mark: async ({ recordContent }): Promise<Mark> => ({
        text: recordContent,
        newest: await inTime(newestId()),
      }),
      async find(_, mark) {
        const own = (await latest()).filter(isOwn)
        const since = mark.newest === undefined ? own.slice(-1) : own
        return since.find(message => isIt(message, mark))?.recordId
      },
      nameOf,
    },
    doubts,
  )

  /** Gives the id of the message, and the time. */
  async function send(body: Body) {
    const doubt = doubts[nameOf(body)]?.mark as Mark | undefined
    // Whoever sends another text has done with the one before.
    if (doubt && doubt.text !== body.recordContent) delete doubts[nameOf(body)]
    return { recordId: await sendOnce(body), ts: dayjs().format('YYYY-MM-DD HH:mm:ss') }
  }

  /** Ends the doubt about a message that shows. Tells whether there was one. */
  function settle(message: Message): boolean {
    const doubt = doubts[nameOf(message)]?.mark as Mark | undefined
    const isSettled = doubt?.newest !== undefined && isIt(message, doubt)
    if (isSettled) delete doubts[nameOf(message)]
    return isSettled
  }

  return { send, settle }
}
