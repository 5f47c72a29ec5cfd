import dayjs from 'dayjs'
import type { Id } from '@/api'
import { RefusedCall } from '@/norvane-df/request'
import { unreachable } from '@/norvane-df/request/failures'
import { keptDoubts } from '@/util/keptDoubts'
import { onlyOnce } from '@/util/onlyOnce'
import { isBelow, type Written } from './history'

interface Content {
  recordContent: string
}

interface Way<Body, Message> {
  /** The conversation's among all others. */
  name: string
  post: (body: Body) => Promise<{ data?: Id | null }>
  latest: () => Promise<Message[]>
  newestId: () => Promise<Id>
  isOwn: (message: Message) => boolean
}

/** What was to be sent, and the last message before it. */
interface Mark {
  text: string
  /** Without it, only the buyer's last message can be this one. */
  newest?: Id
}

/** Sends the messages of a chat, none of them twice: one whose answer gets lost may have arrived all the same. */
export function messageSender<Body extends Content, Message extends Written & Partial<Content>>(
  { name, post, latest, newestId, isOwn }: Way<Body, Message>,
  doubts = keptDoubts('chatDoubts'),
) {
  /** In the field the next text takes the place of the one before. Anything else stands for itself. */
  const typed = `${name} `
  const namesOf = ({ recordContent }: Body | Message) => [typed, `${name} ${recordContent}`]
  const markOf = (doubt: string) => doubts[doubt]?.mark as Mark | undefined

  const isIt = (message: Message, { text, newest = 0 }: Mark) =>
    isOwn(message) && message.recordContent === text && isBelow(message.recordId, newest)

  const sendOnce = onlyOnce(
    {
      async send({ body }: { body: Body; isTyped: boolean }): Promise<Id> {
        const reply = await post(body)
        if (!reply.data) throw new RefusedCall(reply)
        return reply.data
      },
      mark: async ({ body }): Promise<Mark> => ({
        text: body.recordContent,
        // One in the same words would pass for this one. So nothing goes as long as the back end can't be reached.
        newest: await newestId().catch(failure => {
          if (failure === unreachable) throw failure
          return undefined
        }),
      }),
      async find(_, mark) {
        const own = (await latest()).filter(isOwn)
        const since = mark.newest === undefined ? own.slice(-1) : own
        return since.find(message => isIt(message, mark))?.recordId
      },
      nameOf: ({ body, isTyped }) => namesOf(body)[isTyped ? 0 : 1],
    },
    doubts,
  )

  /** Gives the id of the message, and the time. `isTyped` says that it comes from the field. */
  async function send(body: Body, isTyped = false) {
    // Whoever sends another text has done with the one before.
    if (isTyped && markOf(typed)?.text !== body.recordContent) delete doubts[typed]
    return { recordId: await sendOnce({ body, isTyped }), ts: dayjs().format('YYYY-MM-DD HH:mm:ss') }
  }

  /** Ends the doubt about a message that shows. Tells whether there was one. */
  function settle(message: Message): boolean {
    const settled = namesOf(message).filter(doubt => {
      const mark = markOf(doubt)
      return mark?.newest !== undefined && isIt(message, mark)
    })
    settled.forEach(doubt => delete doubts[doubt])
    return settled.length > 0
  }

  return { name, send, settle }
}
